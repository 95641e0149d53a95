export { default } from "../merchant-dashboard/merchant-dashboard.screen";
