import { type ComponentParams, screen } from "@/framework/screen";
import { moneyTransfer, type TransferParams } from "./money-transfer";
import { TransferForm } from "./transfer-form";

/** Sends money to a beneficiary or an own account. */
export default screen(
  (given: ComponentParams<TransferParams>) => moneyTransfer(given),
  (vm) => <TransferForm vm={vm} />,
);
