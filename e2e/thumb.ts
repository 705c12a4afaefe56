import type { Locator, Page } from '@playwright/test';
import { setTimeout as pause } from 'node:timers/promises';

const look = 500;
const patience = 600;
const mostTaps = 8;

/** What a press may change, but for messages. */
const shown = (page: Page) =>
  page.evaluate(() => {
    const texts = [...document.querySelectorAll('[dir=auto]')].filter((text) => !text.closest('[role=alert]'));
    const controls = [...document.querySelectorAll('[role], input, textarea')];
    return JSON.stringify([
      location.href,
      texts.map(({ textContent }) => textContent),
      controls.map((one) => [
        one.role,
        one.ariaChecked,
        one.ariaSelected,
        one.ariaExpanded,
        'value' in one && one.value,
      ]),
    ]);
  });

/** Where a control is tapped: as near to the last tap as it reaches. */
const placeOn = (control: Locator, last: { x: number; y: number }) =>
  control.evaluate((one, from) => {
    const { x, y, width, height } = one.getBoundingClientRect();
    const near = (wanted: number, start: number, size: number) =>
      Math.min(Math.max(wanted, start + size / 4), start + (size * 3) / 4);
    const nearest = { x: near(from.x, x, width), y: near(from.y, y, height) };
    const pressable = (part?: Element | null) => part?.closest('[tabindex], a, input, textarea');
    const isFree = pressable(document.elementFromPoint(nearest.x, nearest.y)) === pressable(one); // no button in it
    return isFree ? nearest : { x: x + width / 2, y: y + height / 2 };
  }, last);

/** Whether a message lies there: a touch ends it, and presses nothing beneath. */
const isCovered = (page: Page, { x, y }: { x: number; y: number }) =>
  page.evaluate(
    ([x, y]) =>
      [...document.querySelectorAll('[role=alert]')].some((message) => {
        const { left, right, top, bottom } = message.getBoundingClientRect();
        return x! > left && x! < right && y! > top && y! < bottom;
      }),
    [x, y],
  );

/**
 * From now on each click is the tap of a practised thumb: half a second after its control can be pressed, and again if
 * that was too early.
 */
export function clickByThumb(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator;
  const { click } = locators;
  let last = { x: 300, y: 600 };

  locators.click = async function (this: Locator, options) {
    await click.call(this, { ...options, trial: true });
    if (options?.trial) return;
    await pause(look);
    last = await placeOn(this, last);

    const on = this.page();
    for (let taps = 1; taps <= mostTaps; taps++) {
      const before = await shown(on);
      const isLost = await isCovered(on, last);
      await on.touchscreen.tap(last.x, last.y);
      await pause(patience);
      const isTold = await on.getByText('Màn hình vừa đổi').isVisible();
      if (!isLost && !(isTold && (await shown(on)) === before)) return;
      console.log(`${isLost ? 'Beneath a message' : 'Too early'} at tap ${taps}: ${String(this)}`);
    }
  };
}
