import { html, raw } from 'hono/html';
import type { CountryName } from '../../src/constants';
import { drawPage, type Write } from '../page';

const balls = 5;

const style = `
  * { box-sizing: border-box; }
  body { margin: 0; height: 100vh; height: 100dvh; display: grid; grid-template-rows: auto 1fr auto; overflow: hidden; background: linear-gradient(#0b3f7a, #1c6fc0 34%, #237a3e 34%, #2f9e4f); font: 600 18px/1.4 system-ui, sans-serif; color: #fff; user-select: none; }
  header { display: flex; justify-content: flex-end; gap: 1.5rem; padding: 1rem 1rem 0.5rem 4.5rem;}
  #field { position: relative; width: min(100%, 40rem); margin: 0 auto; }
  #goal { position: absolute; inset: 8% 6% auto; height: 38%; border: 8px solid #fff; border-bottom: 0; background: repeating-linear-gradient(45deg, #fff6 0 2px, #0000 2px 16px), repeating-linear-gradient(-45deg, #fff6 0 2px, #0000 2px 16px); }
  #keeper, #mark, #ball { position: absolute; left: 0; top: 0; }
  #keeper { width: 17%; top: 15%; height: 85%; }
  #mark { width: 28px; height: 28px; margin-left: -14px; top: 40%; border: 5px solid #ffb81c; border-radius: 50%; box-shadow: 0 0 0 3px #0006; }
  #ball { width: 46px; height: 46px; margin: -23px; left: 50%; top: 84%; transition: left 0.35s ease-out, top 0.35s ease-out, transform 0.35s ease-out; }
  #message { position: absolute; inset: 54% 0 auto; text-align: center; font-size: 2rem; text-shadow: 0 2px 6px #0008; }
  button { width: min(100% - 3rem, 24rem); margin: 0 auto 1.5rem; padding: 0.9rem; border: 0; border-radius: 2rem; background: #005cbc; color: #fff; font: inherit; box-shadow: 0 3px 10px #0005; }
  button:disabled { opacity: 0.6; }`;

const createScript = (write: Write) => `
  const byId = (id) => document.getElementById(id);
  const postEvent = (eventName, score) => {
    const message = JSON.stringify({ eventName, score });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else window.parent.postMessage(message, '*');
  };
  let ballsLeft = ${balls};
  let score = 0;
  let isPlaying = false;
  let start = performance.now();
  // The mark that shows where the ball will go and the keeper move from side to side, each at its
  // own speed.
  const swing = (pace) => (1 - Math.cos((performance.now() - start) / pace)) / 2;
  const position = { mark: 0, keeper: 0 };
  const draw = () => {
    if (isPlaying) {
      position.mark = 4 + 92 * swing(520);
      position.keeper = 83 * swing(830);
      byId('mark').style.left = position.mark + '%';
      byId('keeper').style.left = position.keeper + '%';
    }
    requestAnimationFrame(draw);
  };
  const show = () => {
    byId('balls').textContent = ballsLeft;
    byId('score').textContent = score;
  };
  const endShot = () => {
    Object.assign(byId('ball').style, { left: '50%', top: '84%', transform: '' });
    byId('message').textContent = ballsLeft ? '' : score + ' ' + '${write({ en: 'points', es: 'puntos', ar: 'نقطة' })}';
    byId('button').disabled = false;
    isPlaying = ballsLeft > 0;
    if (ballsLeft) return;
    byId('button').textContent = '${write({ en: 'Save score', es: 'Guardar puntaje', ar: 'حفظ النتيجة' })}';
    postEvent('end_level');
  };
  const shoot = () => {
    isPlaying = false;
    byId('button').disabled = true;
    const isSaved = position.mark > position.keeper - 3 && position.mark < position.keeper + 20;
    const isCorner = position.mark < 15 || position.mark > 85;
    const goal = byId('goal');
    const x = goal.offsetLeft + (goal.offsetWidth * position.mark) / 100;
    const y = goal.offsetTop + goal.offsetHeight * 0.5;
    Object.assign(byId('ball').style, { left: x + 'px', top: y + 'px', transform: 'scale(.6) rotate(300deg)' });
    ballsLeft -= 1;
    score += isSaved ? 0 : isCorner ? 20 : 10;
    setTimeout(() => {
      byId('message').textContent = isSaved ? '${write({ en: 'Saved!', es: '¡Atajado!', ar: 'تصدٍّ!' })}' : isCorner ? '${write({ en: 'Top corner!', es: '¡Al ángulo!', ar: 'في الزاوية!' })}' : '${write({ en: 'Goal!', es: '¡Gol!', ar: 'هدف!' })}';
      show();
    }, 350);
    setTimeout(endShot, 1100);
  };
  byId('button').onclick = () => {
    if (isPlaying) return shoot();
    if (!ballsLeft) return postEvent('save_score', score);
    postEvent('start_level');
    byId('message').textContent = '';
    byId('button').textContent = '${write({ en: 'Shoot', es: 'Patear', ar: 'سدّد' })}';
    start = performance.now();
    isPlaying = true;
  };
  show();
  draw();
  // Shows the app's back button until the game starts.
  postEvent('end_session');`;

const keeper =
  '<svg id="keeper" viewBox="0 0 60 100" aria-hidden="true"><path d="M14 34L4 8M46 34L56 8" stroke="#ffb81c" stroke-width="9" stroke-linecap="round"/><circle cx="30" cy="18" r="11" fill="#f2c29b"/><path d="M13 32h34l-4 34H17z" fill="#ffb81c"/><path d="M18 66h24l4 32H34l-4-22-4 22H14z" fill="#0b2f52"/></svg>';

const ball =
  '<svg id="ball" viewBox="0 0 100 100" aria-hidden="true"><circle cx="50" cy="50" r="47" fill="#fff" stroke="#171717" stroke-width="4"/><path d="M50 30l19 14-7 22H38l-7-22zM50 3v27M69 44l26-9M62 66l17 22M38 66L21 88M31 44L5 35" fill="#171717" stroke="#171717" stroke-width="4"/></svg>';

/** A game on its own page. It posts events and the final score to the app. */
export const drawGamePage = (country: CountryName) =>
  drawPage(
    country,
    { en: 'Free kick', es: 'Tiro libre', ar: 'ركلة حرة' },
    (write) => html`
      <style>${raw(style)}</style>
      <body>
        <header><span>${write({ en: 'Balls', es: 'Balones', ar: 'الكرات' })} <b id="balls"></b></span><span>${write({ en: 'Score', es: 'Puntaje', ar: 'النتيجة' })} <b id="score"></b></span></header>
        <div id="field">
          <div id="goal">${raw(keeper)}<div id="mark"></div></div>
          ${raw(ball)}
          <div id="message" role="status">${write({ en: 'Five balls. Go!', es: 'Cinco balones. ¡Vamos!', ar: 'خمس كرات. انطلق!' })}</div>
        </div>
        <button id="button">${write({ en: 'Start', es: 'Empezar', ar: 'ابدأ' })}</button>
        <script>${raw(createScript(write))}</script>
      </body>`,
  );
