/**
 * What the moles of the hitting game leave behind, and what it does to those who are up. What has no "drop" comes of the others:
 * who is dizzy walks off, and a runner falls upside down into a hole.
 */
export const moleProps = [
  {
    type: 'freeze',
    name: '雪花',
    icon: 'freeze',
    drop: 0.22,
    score_ratio: 1,
    duration: 5,
    collision_score: 10,
    attack: 1,
  },
  {
    type: 'lightning',
    name: '闪电',
    icon: 'lightning',
    drop: 0.16,
    score_ratio: 2,
    duration: 6,
    collision_score: 10,
    attack: 2,
  },
  {
    type: 'explode',
    name: '炸弹',
    icon: 'explode',
    drop: 0.12,
    score_ratio: 1,
    duration: 0,
    collision_score: 10,
    attack: 1,
  },
  {
    type: 'protect',
    name: '头盔',
    icon: 'protect',
    drop: 0.12,
    score_ratio: 2,
    duration: 8,
    collision_score: 10,
    attack: 2,
  },
  { type: 'run', name: '跑鞋', icon: 'run', drop: 0.1, score_ratio: 2, duration: 6, collision_score: 10, attack: 1 },
  { type: 'fly', name: '火箭', icon: 'fly', drop: 0.1, score_ratio: 1, duration: 4, collision_score: 10, attack: 1 },
  { type: 'dizziness', name: '头晕', icon: '', drop: 0, score_ratio: 1, duration: 3, collision_score: 10, attack: 1 },
  { type: 'walk', name: '走路', icon: '', drop: 0, score_ratio: 1, duration: 6, collision_score: 10, attack: 1 },
  { type: 'handStand', name: '倒立', icon: '', drop: 0, score_ratio: 1, duration: 4, collision_score: 10, attack: 1 },
]
