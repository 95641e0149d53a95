/*
 * Builds the search screen that the import and the export list share. The direction decides two
 * things: which bills are requested, and which party's label goes with which name. The criteria
 * object is created here, edited by the two groups of fields and then handed to both the search
 * and the download, while `contractSearch` runs the screen itself.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { Screen } from "@/framework/screen";
import { type BillCriteria, type BillDirection, type ListedBill, searchBills } from "@/records/trade-bills";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";
import { AmountFields, billStatus, contractSearch, contractStatuses } from "../trade-finance/contract-search";
import { nls as collectionTexts } from "./initiate-collection.texts";
import { downloadBills } from "./model";
import { nls } from "./view-bills.texts";

const { draweeName, drawerName, lcNumber } = collectionTexts.labels;

/** Creates the search for import bills, which the company pays, or for export bills, for which it is paid. */
export const billSearch = (billType: BillDirection, { heading, table }: Record<"heading" | "table", string>): Screen => {
  // `customerName` is the company's own side and `counterPartyName` the other one, whatever the
  // direction. For "Import" the company is the drawee, so `own` is the drawee's label; for
  // "Export" the two labels swap.
  const [own, other] = billType === "Import" ? [draweeName, drawerName] : [drawerName, draweeName];
  return contractSearch<BillCriteria, ListedBill>({
    heading,
    label: table,
    // A function, so that each call gives a new object. The fields write into it, and a shared one
    // would carry entries from one search to the next.
    criteria: () => ({
      id: "",
      lcRefNo: "",
      customerName: "",
      counterPartyName: "",
      contractStatus: "",
      fromAmount: null,
      toAmount: null,
    }),
    // The direction isn't among the criteria that the user edits, so it is added to each request
    // here. The download below has to add it too, or its content could differ from the list.
    search: (criteria) => searchBills({ billType, ...criteria }),
    download: (criteria) => downloadBills({ billType, ...criteria }),
    fields: (criteria) => (
      <>
        <TextField label={nls.labels.billNo} {...field(criteria, "id")} />
        <TextField label={other} {...field(criteria, "counterPartyName")} />
      </>
    ),
    more: (criteria) => (
      <>
        <TextField label={lcNumber} {...field(criteria, "lcRefNo")} />
        <TextField label={own} {...field(criteria, "customerName")} />
        <SelectField label={common.labels.status} options={contractStatuses} {...field(criteria, "contractStatus")} />
        <AmountFields criteria={criteria} />
      </>
    ),
    owner: { key: "customerName", label: own },
    order: { key: "maturityDate", descending: true },
    columns: [
      { key: "id", label: nls.labels.billNo },
      { key: "counterPartyName", label: other },
      { key: "amount", label: shipment.labels.billAmount },
      { key: "lcRefNo", label: lcNumber },
      { key: "receivedDate", label: letters.bills.dateReceived },
      { key: "maturityDate", label: shipment.labels.maturityDate },
      { key: "contractStatus", label: common.labels.status, value: billStatus },
    ],
    onOpen: ({ id }, dashboard) => dashboard.loadComponent("view-bills", { id }),
  });
};
