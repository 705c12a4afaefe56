import { people } from '../cast';
import type { Tour } from '../tour';
import { jobsOf } from './employees';

export const tour: Tour = {
  MainTabHRM: [
    { tab: 'HomeHRM' },
    { tab: 'FunctionIndex' },
    { tab: 'CheckinV2' },
    { tab: 'StaticsIndex' },
    { tab: 'ProfileIndex' },
  ],
  LogCheckInV2: {},
  Salary: {},
  SalaryEvolution: {},
  SeniorityIndex: {},
  SeniorityDetails: { params: { data: jobsOf(people.demo)[0]! } },
  ChangePassHRM: {},
};
