import { childScreen } from "@/framework/screen";
import type { DepositForm } from "../td-open/deposit-form";

/** The product offers only one type of deposit, so there is nothing to choose. Markets replace this component. */
export default childScreen((_: DepositForm) => null);
