import type { ProductType } from "@/components/term-deposits/td-open/model";
import type { Opening } from "@/components/term-deposits/td-open/opening";
import { SourceField } from "@/components/term-deposits/td-open/source-field";
import { screenOf } from "@/framework/screen";

/** The accounts that each type of deposit may be paid from. */
const lists: Record<ProductType, string> = {
  CON: "demandDeposit?productType=CON",
  NRE: "demandDeposit?productType=NRE",
  FCNR: "demandDeposit?productType=NRE",
  NRO: "demandDeposit?productType=NRO",
  RFC: "demandDeposit?productType=RFC&excludeBaseCurrency=true",
};

export default screenOf((opening: Opening) => (
  <SourceField key={opening.productType} opening={opening} list={lists[opening.productType]} />
));
