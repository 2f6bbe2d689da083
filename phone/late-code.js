/** What a bundle holds ready for later is a module like any other here: tests can't import asynchronously. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});
