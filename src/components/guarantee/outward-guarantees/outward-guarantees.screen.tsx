/*
 * Configures the shared contract search for issued guarantees. The criteria object connects the
 * parts: the input fields are bound to it, and the search and download functions receive it. The
 * number and beneficiary form the main group of fields, and the rest are additional ones. Results
 * are sorted by issue date with the newest first, and opening one leads to its details by ID.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { Screen } from "@/framework/screen";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";
import { AmountFields, contractSearch, contractStatuses } from "../../trade-finance/contract-search";
import { nls as commitment } from "../bank-guarantee-commitment.texts";
import { downloadGuarantees, type GuaranteeCriteria, type ListedGuarantee, searchGuarantees } from "../model";
import { nls } from "../view-bank-guarantee.texts";

const { labels } = nls;
/**
 * The label for "expired" is taken from the drawing statuses and must come after the spread,
 * because the later key wins. The filter then uses the same word as the status column below.
 */
const expiryStatuses = optionsOf({ ...letters.expiryStatusArray, expired: letters.drawingStatusArray.expired });

/** Searches the guarantees that the bank has issued for the company. Each result opens its details. */
const search: Screen = contractSearch<GuaranteeCriteria, ListedGuarantee>({
  heading: nls.heading.outwardGuarantees,
  label: labels.guaranteesTable,
  // A function, so that each call gives a fresh object and the fields never write into shared
  // defaults. The empty strings and nulls stand for "no limit" and are left out of the query.
  criteria: () => ({
    bgId: "",
    applicantName: "",
    beneName: "",
    contractStatus: "",
    expiryStatus: "",
    fromAmount: null,
    toAmount: null,
  }),
  search: searchGuarantees,
  download: downloadGuarantees,
  fields: (criteria) => (
    <>
      <TextField label={labels.guaranteeNo} {...field(criteria, "bgId")} />
      <TextField label={details.labels.beneficiaryName} {...field(criteria, "beneName")} />
    </>
  ),
  // Takes the same criteria object as the main fields, so values from both groups end up in one
  // query. AmountFields gets the whole object, since an amount range needs two of its properties.
  more: (criteria) => (
    <>
      <TextField label={details.labels.applicantName} {...field(criteria, "applicantName")} />
      <SelectField label={common.labels.status} options={contractStatuses} {...field(criteria, "contractStatus")} />
      <SelectField label={letters.labels.expiryStatus} options={expiryStatuses} {...field(criteria, "expiryStatus")} />
      <AmountFields criteria={criteria} />
    </>
  ),
  owner: { key: "applicantName", label: details.labels.applicantName },
  order: { key: "issueDate", descending: true },
  columns: [
    { key: "bgId", label: labels.guaranteeNo },
    { key: "beneName", label: details.labels.beneficiaryName },
    { key: "contractAmount", label: commitment.labels.guaranteeAmount },
    { key: "issueDate", label: labels.dateOfIssue },
    { key: "expiryDate", label: commitment.labels.expiryDate },
    {
      key: "contractStatus",
      label: common.labels.status,
      options: contractStatuses,
      // Puts two facts into one column: the contract status and, for an expired guarantee, the
      // word for that. For one that hasn't expired, the second entry is false instead of a text.
      value: ({ contractStatus, expiryStatus }) => [contractStatus, expiryStatus === "expired" && letters.drawingStatusArray.expired],
    },
  ],
  // Passes on the ID alone, so the details screen has to read the full guarantee itself; a row has
  // just the listed fields.
  onOpen: ({ bgId }, dashboard) => dashboard.loadComponent("view-bank-guarantee", { id: bgId }),
});

export default search;
