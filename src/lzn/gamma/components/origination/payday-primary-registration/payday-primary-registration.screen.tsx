export { default } from "../primary-registration/primary-registration.screen";
