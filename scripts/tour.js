// npm run tour [-- <sub-app or route> ...]: a picture of each screen in dist/tour, and contact sheets to look through.
// --small takes a phone of 360 by 640; --no-build takes the app as it was last exported.
const { spawnSync } = require('node:child_process');
const { existsSync, readdirSync, readFileSync, rmSync } = require('node:fs');
const { chromium } = require('@playwright/test');
const { findChromium } = require('./chromium');

const folder = 'dist/tour';
/**
 * Two rows of the five columns that the sheet's grid has.
 */
const perSheet = 10;
const given = process.argv.slice(2);
const wanted = given.filter((word) => !word.startsWith('--'));

/**
 * Answers the exit code of the command, so 0, which counts as false, means that it went well.
 * `env` is laid over the script's own environment.
 */
const run = (words, env) => spawnSync('npx', words, { stdio: 'inherit', env: { ...process.env, ...env } }).status;

/**
 * The picture goes into the page as base64, so the page has no file to load from disk.
 */
function figure(subApp, file) {
  const picture = readFileSync(`${folder}/${subApp}/${file}`, 'base64');
  return `<figure>${file.replace('.png', '')}<img src="data:image/png;base64,${picture}"></figure>`;
}

async function drawSheets() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  // Five columns of 375 and four gaps of 8 make 1907; with the body's default margin of 8 on both
  // sides that is 1923, which fits. The height is only a start, as `fullPage` takes in the rest.
  const page = await browser.newPage({ viewport: { width: 1925, height: 100 } });
  // The names are read once, before the first sheet is written into the same folder, so no sheet
  // is taken for a sub-app.
  for (const subApp of readdirSync(folder)) {
    const files = readdirSync(`${folder}/${subApp}`);
    // 23 pictures give sheets 1, 2 and 3, with 10, 10 and 3 of them.
    for (let first = 0; first < files.length; first += perSheet) {
      await page.setContent(`<style>
        body { display: grid; grid-template-columns: repeat(5, 375px); gap: 8px; background: #333; color: #fff }
        figure { margin: 0; font: 16px sans-serif } img { display: block; width: 375px }
      </style>${files
        .slice(first, first + perSheet)
        .map((file) => figure(subApp, file))
        .join('')}`);
      const path = `${folder}/${subApp}-${first / perSheet + 1}.png`;
      await page.screenshot({ path, fullPage: true });
      console.log(path);
    }
  }
  await browser.close();
}

async function main() {
  if (!given.includes('--no-build') && run(['expo', 'export', '-p', 'web', '--output-dir', 'dist/web'])) return 1;
  // Old sheets must go too: `drawSheets` reads each entry here as a folder, and would fail on a
  // picture.
  rmSync(folder, { recursive: true, force: true });
  // `CRM Login` becomes ` (CRM|Login)( |-|$)`: a word must stand whole in the test's title, or be
  // followed by a hyphen, as a route is by its label.
  const only = wanted.length ? ['--grep', ` (${wanted.join('|')})( |-|$)`] : [];
  const status = run(['playwright', 'test', 'tour.spec', ...only], {
    TOUR_PICTURES: folder,
    TOUR_SMALL: given.includes('--small') ? 'yes' : '',
  });
  // A failed test does not keep the sheets from being drawn of what pictures there are, but its
  // status is still the script's.
  if (existsSync(folder)) await drawSheets();
  return status;
}

main().then((status) => process.exit(status));
