import type { Page } from '@playwright/test';

import type { Sandbox } from '../sandbox';
import { addressOf, type Stop } from '../sandbox/tour';
import { openLoggedIn } from './fixtures';

/** Answers how to wait until a page has all that it asked for from now on, and has come to rest. */
function watch(page: Page) {
  let running = 0;
  let begun = 0;
  page.on('request', () => void (running++, begun++));
  page.on('requestfinished', () => running--);
  page.on('requestfailed', () => running--);

  // An answer may lead to the next question: at rest is a page that has been idle twice without asking.
  return async function rest() {
    for (let calm = 0; calm < 2;) {
      const before = begun;
      await page.evaluate(
        () => new Promise((idle) => requestAnimationFrame(() => requestIdleCallback(idle, { timeout: 500 }))),
      );
      calm = running === 0 && begun === before ? calm + 1 : 0;
    }
  };
}

/** Starts the app on a stop of the tour, and waits for its rest. Answers how to wait for the next one. */
export async function visit(page: Page, sandbox: Sandbox, stop: Stop) {
  const rest = watch(page);
  const address = addressOf(stop, sandbox.data);
  await (stop.as === 'nobody' ? page.goto(address) : openLoggedIn(page, address, stop.as));
  await page.locator('[role=button], [role=tab]').filter({ visible: true }).first().waitFor();
  await rest();
  return rest;
}

/** The error page, or words that only a program would write. */
export const brokenText = async (page: Page) =>
  (await page.locator('body').innerText()).match(
    /Khởi động lại|\b(null|undefined|NaN|Invalid Date)\b|\[object Object\]/g,
  ) ?? [];

/** Texts that run over the phone's edge, other than in a row that scrolls or pages sideways. */
export const widerThanPhone = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[dir=auto]')]
      .filter((text) => {
        const { left, right } = text.getBoundingClientRect();
        const isCut = [0, innerWidth].some((edge) => left < edge - 1 && right > edge + 1);
        if (!isCut || text.closest('[aria-hidden=true]')) return false;
        for (let box = text.parentElement; box; box = box.parentElement) {
          if (['auto', 'scroll'].includes(getComputedStyle(box).overflowX)) return false;
        }
        return true;
      })
      .map((text) => text.innerText),
  );
