export * from './boards'
export * from './buttons'
export * from './inputs'
export * from './marks'
