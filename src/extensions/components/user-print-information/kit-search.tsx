/*
 * Builds the search form and the result columns for pre-printed passwords. A screen makes its
 * criteria with `blankCriteria`, passes them to `kitFields`, whose inputs are bound to that
 * object, and hands the same object to `fetchKits`. Fields and columns share the option lists for
 * user and password types.
 */
import type { Column } from "@/framework/elements/api/display/columns";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { PasswordKit } from "@/records/password-kits";
import { type KitCriteria, passwordTypes, userTypes } from "./kits";
import { nls } from "./pre-print.texts";

const { fieldname: labels } = nls;

/**
 * Returns a new object on each call, so that screens which edit their criteria don't change each
 * other's.
 */
export const blankCriteria = (): KitCriteria => ({ userType: "", passwordType: "", batchId: "", fromDate: "", toDate: "" });

/**
 * `isOfOneType` only makes the user type mandatory. The other criteria can stay blank in either
 * case.
 */
export const kitFields = (criteria: KitCriteria, isOfOneType = false) => (
  <>
    <SelectField label={labels.userType} options={userTypes} required={isOfOneType} {...field(criteria, "userType")} />
    <SelectField label={labels.passwordType} options={passwordTypes} {...field(criteria, "passwordType")} />
    <TextField label={labels.batchId} {...field(criteria, "batchId")} />
    <DateRange label={labels.genDate} from={field(criteria, "fromDate")} to={field(criteria, "toDate")} />
  </>
);

export const kitColumns: Column<PasswordKit>[] = [
  { key: "passwordRefNumber", label: labels.referenceNo },
  { key: "batchID", label: labels.batchId },
  { key: "userType", label: labels.userType, options: userTypes },
  { key: "passwordType", label: labels.passwordType, options: passwordTypes },
  { key: "generated", label: labels.genDate },
];
