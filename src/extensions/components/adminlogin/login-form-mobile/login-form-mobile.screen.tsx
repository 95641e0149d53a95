/** In the phone app, staff log in as they do in a browser. */
export { default } from "../login-form-web/login-form-web.screen";
