/** In the phone shell the user signs in as in a browser. */
export { default } from "../login-form-web/login-form-web.screen";
