/*
 * Generates one test per stop of the tour: it opens the screen in the sandbox, photographs it if
 * asked, runs axe over it and compares five lists of findings with empty ones. The error listeners
 * are attached before the visit, so what goes wrong while the app starts counts as well.
 */
import { mkdirSync } from 'node:fs';
import AxeBuilder from '@axe-core/playwright';

import { tour } from '../sandbox/tour';
import { gapWarning } from '../src/utils/texts';
import { expect, test } from './fixtures';
import { brokenText, visit, widerThanPhone } from './visit';

/** Where `npm run tour` wants a picture of each screen. */
const pictures = process.env.TOUR_PICTURES;

if (process.env.TOUR_SMALL) test.use({ viewport: { width: 360, height: 640 } });
test.use({ deviceScaleFactor: pictures ? 1.5 : 1 });

for (const stop of tour) {
  test(`tour ${stop.folder} ${stop.name}`, async ({ page, server }) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    page.on(
      'console',
      (message) => (message.type() === 'error' || message.text() === gapWarning) && errors.push(message.text()),
    );

    await visit(page, server.sandbox, stop);
    if (pictures) {
      // Stops of one folder share a directory, and with recursive an existing one is no error.
      mkdirSync(`${pictures}/${stop.folder}`, { recursive: true });
      await page.screenshot({ path: `${pictures}/${stop.folder}/${stop.name}.png`, animations: 'disabled' });
    }

    const { violations } = await new AxeBuilder({ page })
      .setLegacyMode() // spares a second page
      .options({ iframes: false, resultTypes: ['violations'] })
      .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
      .disableRules('color-contrast')
      .analyze();

    // All findings go into one comparison, so a failing stop reports every kind together instead
    // of halting at the first.
    expect({
      errors,
      broken: await brokenText(page),
      withoutData: server.sandbox.unanswered,
      tooWide: await widerThanPhone(page),
      breaches: violations.flatMap(({ id, nodes }) =>
        nodes.map(({ html }) => `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`),
      ),
    }).toEqual({ errors: [], broken: [], withoutData: [], tooWide: [], breaches: [] });
  });
}
