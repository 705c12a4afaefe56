/*
 * Registers the answers for the dashboard pages: the list of branches, the address of an ERP page
 * and that page itself. It then passes the same `answers` on to the finance, personnel and stock
 * parts, which add their own.
 */
import type { Operation } from '../../src/api/client/engine';
import { GetOrgInfoByID } from '../../src/api/common/organisations';
import { getDashboardErp } from '../../src/api/courier/dashboards';
import { branches } from '../cast';
import { ownAddress, type Answers } from '../frame';
import { answerFinance } from './finance';
import { answerPersonnel } from './personnel';
import { answerStock } from './stock';

const erpPage = `<html lang="vi"><meta name="viewport" content="width=device-width"><title>ERP</title>
  <main style="font-family: sans-serif"><h1>Báo cáo ERP</h1><p>Trang này do hệ thống ERP cung cấp.</p></main></html>`;

/** The dashboards only read, so there are no data to keep. */
export function dashboards(answers: Answers) {
  const { answer } = answers;
  answer(GetOrgInfoByID, () => ({
    success: true,
    data: branches.map(({ id, code, name }) => ({ id, value: code, name })),
  }));
  answer(getDashboardErp, ({ dashboard = 0 }) => ({ data: ownAddress(`/baseUrlWEBQOV/dashboards/${dashboard}`) }));
  // Only an address is given here, hence the cast. A `Response` is returned because the page is
  // HTML; the charset keeps its Vietnamese letters readable.
  answer(
    { address: 'GET baseUrlWEBQOV/dashboards' } as Operation,
    () => new Response(erpPage, { headers: { 'Content-Type': 'text/html; charset=utf-8' } }),
  );
  answerFinance(answers);
  answerPersonnel(answers);
  answerStock(answers);
  return {};
}
