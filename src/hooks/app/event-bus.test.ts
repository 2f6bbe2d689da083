import { eventBus, ORDER_PLACED_TOAST } from './event-bus';

test('a message reaches all subscribers, and is kept for later ones', () => {
  const heard: unknown[] = [];
  const leave = eventBus.subscribe(ORDER_PLACED_TOAST, (message) => {
    heard.push(message);
    leave();
  });
  eventBus.subscribe(ORDER_PLACED_TOAST, (message) => heard.push(message?.visible));
  eventBus.publish(ORDER_PLACED_TOAST, { visible: true });
  eventBus.publish(ORDER_PLACED_TOAST);
  expect(heard).toEqual([{ visible: true }, true, undefined]);
  eventBus.publish(ORDER_PLACED_TOAST, { visible: true });
  expect(eventBus.getState(ORDER_PLACED_TOAST)).toEqual({ visible: true });
});
