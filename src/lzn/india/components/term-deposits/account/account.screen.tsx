/*
 * Lets the customer choose the paying account from a list that depends on the type of deposit.
 * FCNR and NRE deposits share one list.
 */
import type { DepositForm } from "@/components/term-deposits/td-open/deposit-form";
import { SourceField } from "@/components/term-deposits/td-open/source-field";
import { childScreen } from "@/framework/screen";
import type { DepositProductType } from "@/records/deposits";

/** The accounts that each type of deposit may be paid from. */
const lists: Record<DepositProductType, string> = {
  CON: "demandDeposit?productType=CON",
  NRE: "demandDeposit?productType=NRE",
  FCNR: "demandDeposit?productType=NRE",
  NRO: "demandDeposit?productType=NRO",
  RFC: "demandDeposit?productType=RFC&excludeBaseCurrency=true",
};

/**
 * A new type changes the key, so React mounts a fresh field instead of keeping the state of the
 * old one.
 */
export default childScreen((opening: DepositForm) => (
  <SourceField key={opening.productType} opening={opening} list={lists[opening.productType]} />
));
