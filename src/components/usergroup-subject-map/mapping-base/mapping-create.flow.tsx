export { default } from "./mapping-update.flow";
