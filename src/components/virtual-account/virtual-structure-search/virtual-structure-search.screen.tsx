/*
 * Configures the search for structures. Five text criteria and one choice of real account go
 * unchanged to searchStructures, and the structures found fill the table. Opening a row passes its
 * structureCode to the tree view, which reads the structure itself.
 */
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { realAccountOptions } from "../accounts";
import { searchStructures } from "../structures";
import { nls } from "../virtual-structure-search.texts";

/**
 * The server column shows the real account number, or the group id if realAccountNo is null or
 * undefined, so one column serves both kinds of structure.
 */
export default searchScreen({
  heading: nls.title,
  help: "virtual-structure-search",
  // The fields bind to these keys by name, and the whole object is the argument of
  // searchStructures. A new criterion therefore needs an entry here, a field below and support in
  // that function.
  initialValues: () => ({
    structureCode: "",
    structureDesc: "",
    headerAccountNo: "",
    realAccountNo: "",
    accountNumber: "",
    accountName: "",
  }),
  search: searchStructures,
  lists: { real: () => realAccountOptions() },
  // real holds the options loaded under the same name in lists. realAccountOptions gets no task
  // code here, unlike in the group form.
  fields: (criteria, { real }) => (
    <>
      <TextField label={nls.searchStructureCode} {...field(criteria, "structureCode")} />
      <TextField label={nls.searchStructureName} {...field(criteria, "structureDesc")} />
      <TextField label={nls.searchHeadAccountNumber} {...field(criteria, "headerAccountNo")} />
      <SelectField
        label={nls.searchRealAccountNumber}
        placeholder={nls.filterPlaceholder}
        options={real}
        {...field(criteria, "realAccountNo")}
      />
      <TextField label={nls.searchAccountNumber} {...field(criteria, "accountNumber")} />
      <TextField label={nls.searchAccountName} {...field(criteria, "accountName")} />
    </>
  ),
  label: nls.listOfStructures,
  columns: [
    { key: "structure", label: nls.structureCode, value: ({ structureCode, structureDesc }) => [structureDesc, structureCode] },
    { key: "headerAccountNo", label: nls.headerAccountNo },
    { key: "server", label: nls.realAccountNo, value: ({ realAccountNo, accountGroupId }) => realAccountNo ?? accountGroupId },
    { key: "availableBalance", label: nls.availableBalance },
    { key: "totalBalances", label: nls.totalBalance },
    { key: "childAccounts", label: nls.childAccounts },
    { key: "creationDate", label: nls.creationDate },
    { key: "status", label: nls.status, options: optionsOf(nls, ["open", "active", "close"]) },
  ],
  below: <Disclaimer>{nls.disclaimer}</Disclaimer>,
  onOpen: ({ structureCode }, dashboard) => {
    dashboard.loadComponent("virtual-structure-tree-view", { structureCode });
  },
  creates: "virtual-account-structure-create",
});
