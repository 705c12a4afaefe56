import { createContext } from 'react';

/** On while the record of a form can only be read. Its fields then take nothing, which could not be saved. */
export const FormLock = createContext(false);
