/*
 * Declares a search over limits: the criteria entered in the form go to `searchLimit`, and the
 * limits it finds fill a table whose rows open the `limit-view` screen. The same `kinds` serve as
 * options for the type selector and the type column, so the two have to agree on the codes. The
 * maximum column falls back to the limit's own `maxAmount` if its range has no `maxTransaction`; a
 * maximum of 0 is kept, since `??` only replaces null and undefined.
 */
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchLimit } from "@/records/limits";
import { nls } from "../financial-limits.texts";
import { kinds } from "../limit-rows";

const { limit: texts, info } = nls;

export default searchScreen({
  heading: texts.limitheader,
  above: <p>{info.searchMessage}</p>,
  // The keys must match the names passed to `field` below. Each call returns a new object, so two
  // searches don't share entries.
  initialValues: () => ({ limitType: "", limitName: "", limitDescription: "", fromDate: "", toDate: "" }),
  search: searchLimit,
  fields: (criteria) => (
    <>
      <SelectField label={texts.LimitType} options={kinds} {...field(criteria, "limitType")} />
      <TextField label={texts.LimitName} {...field(criteria, "limitName")} />
      <TextField label={texts.limitDescription} {...field(criteria, "limitDescription")} />
      <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} />
    </>
  ),
  showLabel: true,
  label: texts.limitSearch,
  columns: [
    { key: "limitName", label: texts.LimitName },
    { key: "limitId", label: texts.limitCode },
    { key: "limitDescription", label: texts.limitDescription },
    { key: "limitType", label: texts.LimitType, options: kinds },
    { key: "minAmount", label: texts.minAmount, value: ({ amountRange }) => amountRange?.minTransaction },
    { key: "maxAmount", label: texts.maxAmount, value: ({ amountRange, maxAmount }) => amountRange?.maxTransaction ?? maxAmount },
    { key: "maxCount", label: texts.maxTransactions },
    { key: "updatedOn", label: texts.updationDate },
  ],
  // The `!` only satisfies the type checker, so a row has to carry a `limitId` for the next screen
  // to have something to read.
  onOpen({ limitId }, dashboard) {
    dashboard.loadComponent("limit-view", { id: limitId! });
  },
  creates: "create-limit",
});
