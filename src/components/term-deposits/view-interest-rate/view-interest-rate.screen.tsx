import { type ComponentParams, screen } from "@/framework/screen";
import type { DepositProduct } from "../model";

/** Markets that publish the rates of their products show them here. */
export default screen(
  ({ params }: ComponentParams<{ product: DepositProduct }>) => params,
  () => null,
);
