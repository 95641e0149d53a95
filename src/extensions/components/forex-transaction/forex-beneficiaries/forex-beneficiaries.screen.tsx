/*
 * Searches beneficiaries by a chosen type and leads from the list to adding, viewing, editing and
 * deleting. Each route passes type and id together, because the target screens need both to fetch
 * the record. Users who may only view get neither the add button nor the row actions, but can
 * still open a row.
 */
import { readThen } from "@/base-models/calls/read-then";
import { useDashboard } from "@/framework/component";
import type { Column } from "@/framework/elements/api/display/columns";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import type { Screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../forex-beneficiaries.texts";
import { type ForexBeneficiary, fetchBeneficiary, fetchTypes, searchBeneficiaries } from "../model";

const { labels, errors } = nls;

/**
 * Returns the SWIFT code of the beneficiary's bank, which is in another member for each type. An intermediary bank's code isn't used, as
 * the list shows it next to the name of the beneficiary's bank.
 */
const swiftCode = ({ collectionBankSwift, beneSwiftCod, advisingBankSwiftCod }: ForexBeneficiary) =>
  collectionBankSwift || beneSwiftCod || advisingBankSwiftCod;
/**
 * Each type fills a different member: collectionBankNam for EDB, beneBankNam for FTB and IDB,
 * advisingBankNam for LCB. Using || skips empty strings as well as missing values.
 */
const bankName = ({ collectionBankNam, beneBankNam, advisingBankNam }: ForexBeneficiary) =>
  collectionBankNam || beneBankNam || advisingBankNam;

/**
 * The keys bank and swift aren't members of the record, so these columns need their value
 * functions.
 */
const columns: Column<ForexBeneficiary>[] = [
  { key: "beneShrtNam", label: labels.beneShortName },
  { key: "beneNam", label: labels.beneName },
  { key: "beneAcct", label: labels.accountNumber },
  { key: "bank", label: labels.beneBankName, value: bankName },
  { key: "swift", label: labels.swiftCode, value: swiftCode },
];

/**
 * A component of its own because the dashboard comes from a hook, which can't be called in the
 * search settings below.
 */
const Add = () => {
  const dashboard = useDashboard();
  if (dashboard.viewsOnly) return null;
  return (
    <ScreenButton variant="default" mb="md" to="add-forex-bene">
      {labels.addBeneficiary}
    </ScreenButton>
  );
};

/** Lists the beneficiaries of foreign exchange transactions by type. */
const search: Screen = searchScreen({
  heading: nls.heading,
  above: <Add />,
  // Starts without a type, so the user has to choose one before searching.
  initialValues: () => ({ type: "" }),
  lists: { types: fetchTypes },
  search: ({ type }) => searchBeneficiaries(type),
  fields: (criteria, { types }) => (
    <SelectField label={labels.beneType} required={errors.beneType} options={types} {...field(criteria, "type")} />
  ),
  label: nls.heading,
  columns,
  empty: errors.noRecords,
  // Passes no edited record, unlike the edit action below.
  onOpen: ({ beneficiaryType, beneId }, dashboard) => {
    dashboard.loadComponent("add-forex-bene", { type: beneficiaryType, id: beneId });
  },
  actions: ({ beneficiaryType: type, beneId: id }, dashboard) =>
    // Users who may only view open the beneficiary to see its details.
    dashboard.viewsOnly
      ? []
      : [
          {
            label: generic.common.edit,
            // Fetches the full record first and hands it over as edited, so the form is opened
            // from the callback, with the stored details at hand.
            onClick: () =>
              readThen(
                () => fetchBeneficiary(type, id),
                (edited) => dashboard.loadComponent("add-forex-bene", { type, id, edited }),
              ),
          },
          { label: generic.common.delete, onClick: toScreen(dashboard, "delete-forex-bene", { type, id }) },
        ],
});

export default search;
