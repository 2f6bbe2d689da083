/** Builds for users fail where React Compiler would pass over a function without a word. */
const isBuildForUsers = (caller) => caller?.name === 'metro' && !caller.isDev;

module.exports = (api) => {
  const panicThreshold = api.caller(isBuildForUsers) ? 'all_errors' : 'none';
  return { presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold } }]] };
};
