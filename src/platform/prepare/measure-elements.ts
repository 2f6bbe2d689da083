import { UIManager } from 'react-native';
import { viewportScale } from '#/utils/viewport';

type Answer = (
  x: number,
  y: number,
  width: number,
  height: number,
  pageX: number,
  pageY: number,
) => void;

interface Question {
  element: HTMLElement;
  answer: Answer;
}

let questions: Question[] = [];

/** The place of an element in the one around it. */
function measureElement(element: HTMLElement): Parameters<Answer> {
  const scale = viewportScale();
  const { left, top } = element.getBoundingClientRect();
  const [pageX, pageY] = [left / scale, top / scale];
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, parentElement: parent } = element;
  if (!parent || element.offsetParent !== parent) {
    const outer = parent?.getBoundingClientRect();
    const [x, y] = [left - (outer?.left ?? 0), top - (outer?.top ?? 0)];
    return [x / scale, y / scale, offsetWidth, offsetHeight, pageX, pageY];
  }
  const x = offsetLeft + parent.clientLeft - parent.scrollLeft;
  const y = offsetTop + parent.clientTop - parent.scrollTop;
  return [x, y, offsetWidth, offsetHeight, pageX, pageY];
}

/** Measures all before anybody hears of it: a change in between would lay out the page once more. */
function answerAll(): void {
  const asked = questions.filter(({ element }) => element.isConnected);
  questions = [];
  const places = asked.map(({ element }) => measureElement(element));
  asked.forEach(({ answer }, index) => {
    const place = places[index];
    try {
      if (place) answer(...place);
    } catch (error) {
      // The others still have to hear of their places.
      setTimeout(() => {
        throw error;
      });
    }
  });
}

/**
 * Measures elements together, in place of React Native's own way: for each element that goes up the
 * whole page, twice, and lets the page be laid out again in between.
 */
export function measureTogether(): void {
  Object.assign(UIManager, {
    measure(element: HTMLElement | null, answer: Answer) {
      if (!element?.parentNode) return;
      if (questions.length === 0) setTimeout(answerAll, 0);
      questions.push({ element, answer });
    },
  });
}
