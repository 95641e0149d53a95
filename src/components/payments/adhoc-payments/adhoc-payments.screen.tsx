import { type ComponentParams, screen } from "@/framework/screen";
import { moneyTransfer } from "../payments-money-transfer/money-transfer";
import { TransferForm } from "../payments-money-transfer/transfer-form";

/** Pays a one-time beneficiary. */
export default screen(
  (given: ComponentParams) => moneyTransfer(given, true),
  (vm) => <TransferForm vm={vm} />,
);
