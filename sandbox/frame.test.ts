/*
 * Tests the frame through `respond`, with Request objects and no server.
 */
import type { Operation } from '@/api/client/engine';
import { createAnswers, operations } from './frame';

test('every operation gets a reply that it takes for a good one', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // No answers are registered, so the replies are the operations' own examples.
  const { respond } = createAnswers();

  const refused: string[] = [];
  for (const { name, address, rule } of operations) {
    // Fills each id with 7: 'users/:id' becomes 'users/7'.
    const [method, path] = address.replace(/:\w+/g, '7').split(' ');
    const response = await respond(new Request(`http://sandbox/${path}`, { method }));
    if (!rule.accepts(await response.json())) refused.push(name);
  }
  // An empty list would otherwise pass.
  expect(operations.length).toBeGreaterThan(400);
  expect(refused).toEqual([]);
});

test('an id arrives as it was sent', async () => {
  const { answer, respond } = createAnswers();
  answer({ address: 'GET baseUrlAMS/v1/tickets/:id' } as Operation<[id: string]>, (_, id) => ({ id }));
  // Encoding makes the slash %2F, which keeps the id one part of the path.
  const response = await respond(new Request(`http://sandbox/baseUrlAMS/v1/tickets/${encodeURIComponent('50% / Đ')}`));
  expect(await response.json()).toEqual({ id: '50% / Đ' });
});
