export * from './layouts'
export * from './nodes'
export * from './pieces'
export * from './tokens'
