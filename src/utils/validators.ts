const mobileNumber = /^(0|\+84)[\s.]?(3[2-9]|5[2689]|7[06-9]|8[1-9]|9[0-4]|9[6-9])\d[\s.]?\d{3}[\s.]?\d{3}$/;

/** Vietnamese mobile numbers, with or without a blank or a dot between their groups. */
export const validatephone = (text: string) => mobileNumber.test(text);

const name = /[^<>()[\]\\.,;:\s@"]+/.source;
const email = new RegExp(
  `^(${name}(\\.${name})*|".+")@(\\[\\d{1,3}(\\.\\d{1,3}){3}\\]|([a-z\\d-]+\\.)+[a-z]{2,})$`,
  'i',
);
export const validateEmail = (text: string) => email.test(text);

/** Identity cards, old and new. */
export const validateidentity = (text: string) => /^\d{9,12}$/.test(text);
