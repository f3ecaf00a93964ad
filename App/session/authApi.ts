export { authApiShell as authApi } from './authApiShell';
