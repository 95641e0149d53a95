/** In the phone shell staff sign in as in a browser. */
export { default } from "../login-form-web/login-form-web.screen";
