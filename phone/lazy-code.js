/** Lazy code is a normal module here: tests can't import asynchronously. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});
