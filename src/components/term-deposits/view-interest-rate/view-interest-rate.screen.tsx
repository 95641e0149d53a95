import { type ComponentParams, screen } from "@/framework/screen";
import type { DepositProduct } from "@/records/deposits";

/** Markets that publish the rates of their products show them here. */
export default screen(
  ({ params }: ComponentParams<{ product: DepositProduct | null }>) => params,
  () => null,
);
