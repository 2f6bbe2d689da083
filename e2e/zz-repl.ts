import { createServer } from 'node:http';
import { checkAccess } from './access';
import { startApp } from './app';
import * as inside from './inside';
import * as people from './people';
import * as shopping from './shopping';

const [site = 'NewZealand', port = '4606'] = process.argv.slice(2);
(async () => {
  const app = await startApp({ site });
  const scope: Record<string, unknown> = {
    app,
    people,
    shopping,
    inside,
    checkAccess,
    page: app.page,
    S: {},
  };
  createServer(async (req, res) => {
    let code = '';
    for await (const c of req) code += c;
    try {
      const fn = new Function('scope', `with(scope){return (async()=>{${code}})()}`);
      const out = await Promise.race([
        fn(scope),
        new Promise((_, no) => setTimeout(() => no(new Error('slow')), 60000)),
      ]);
      res.end(typeof out === 'string' ? out : (JSON.stringify(out, null, 1) ?? 'ok'));
    } catch (e) {
      res.end(String((e as Error).message).slice(0, 1500));
    }
  }).listen(Number(port));
  console.log('ready', app.url);
})();
