export { default } from "../funding-table/funding-table.screen";
