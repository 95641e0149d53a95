export { default } from "../biller-details/biller-details.flow";
