/** Makes Babel turn `import()` into `require`: tests can't import asynchronously. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});
