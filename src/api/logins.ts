import { errorCode } from './client/rules';
import { courier } from './client/services';

export const LoginApi = courier<[{ AndroidKey: string }], { data: object }>('LoginApi', errorCode);
