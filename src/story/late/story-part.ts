export * as screens from './screens';
export * as tables from './tables';
