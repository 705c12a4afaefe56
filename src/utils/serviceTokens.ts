/*
 * Hashes account texts and daily prefixes from the settings with MD5; an empty one comes back as
 * it is, unhashed.
 */
import { md5 } from 'js-md5';

import { accountTexts, dailyTokenPrefixes } from '@/constants/settings';
import { nowDate } from './dateTexts';

// Tokens of the company's older services. An empty setting opens nothing.

const ofAccount = (account: string) => account && md5(account);
/**
 * The day is read at each call, so a token kept past midnight differs from a new one.
 */
const ofToday = (prefix: string) => prefix && md5(prefix + nowDate('DDMMYYYY'));

export const generatorTokenCWS = (account = accountTexts.CWS) => ofAccount(account);
export const generatorTokenUnbook = (account = accountTexts.Unbook) => ofAccount(account);
export const generatorTokenCPQOV = (prefix = dailyTokenPrefixes.QOV) => ofToday(prefix);
export const generatorTokenCPQOX = (prefix = dailyTokenPrefixes.QOX) => ofToday(prefix);
