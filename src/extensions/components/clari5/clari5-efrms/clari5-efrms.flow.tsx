/*
 * Lets an administrator switch the ways of asking on and off for internal and external
 * transactions, then submits the changes for review. Each set is fetched when it is first shown
 * and kept in an observable map by task code, while `before` keeps the values as fetched. The
 * request is the difference between the two over both sets. For the review, the checks are fetched
 * anew to supply names and earlier values.
 */
import { Checkbox } from "@mantine/core";
import { observable, toJS } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { type FraudCheck, fetchChecks, type Range, saveChecks } from "./model";
import { nls } from "./texts";

const modes = ["enque", "decide"] as const;

/**
 * Compares the two flags alone, so a check that is ticked and unticked again counts as unchanged.
 */
const isChanged = (check: FraudCheck, before: FraudCheck) => modes.some((mode) => check[mode] !== before[mode]);

const fetchAll = async () => (await Promise.all([fetchChecks("INTERNAL"), fetchChecks("EXTERNAL")])).flat();

/**
 * The table needs a list, but the reading holds a map; the value stays undefined until the set is
 * loaded.
 */
const listed = ({ value, busy, failed, retry }: Reading<Record<string, FraudCheck>>) => ({
  value: value && Object.values(value),
  busy,
  failed,
  retry,
});

const byTask = (checks: readonly FraudCheck[]) => Object.fromEntries(checks.map((check) => [check.taskCode, check]));

/** Sets for each kind of transaction in which ways the external fraud service is asked. */
export default flow({
  transactionName: nls.header,
  initialValues: () => {
    const before = new Map<string, FraudCheck>();
    const readSet = (set: Range) =>
      reading(async () => {
        const checks = await fetchChecks(set);
        // Keeps a separate copy, so ticks in the observable map can't change what `isChanged`
        // compares with.
        for (const check of checks) before.set(check.taskCode, { ...check });
        return observable(Object.fromEntries(checks.map((check) => [check.taskCode, check])));
      });
    return { set: "INTERNAL" as Range, before, sets: { INTERNAL: readSet("INTERNAL"), EXTERNAL: readSet("EXTERNAL") } };
  },
  // `??` reads a set just once. Coming back to a set must not fetch it again, as that would
  // replace the user's ticks.
  opened: ({ sets, set }) => sets[set].value ?? sets[set].read(),
  fields: (entered) => (
    <>
      <FormSection>
        <RadioField
          label={nls.set}
          options={optionsOf(nls.sets)}
          {...field(entered, "set", (set) => entered.sets[set].value ?? entered.sets[set].read())}
        />
      </FormSection>
      <Table
        label={nls.header}
        rows={listed(entered.sets[entered.set])}
        columns={[
          { key: "transactionName", label: nls.transactionName },
          ...modes.map((mode) => ({
            key: mode,
            label: nls[mode],
            value: (check: FraudCheck) => (
              <Checkbox
                aria-label={bidi`${nls[mode]}, ${check.transactionName}`}
                checked={check[mode] === "Y"}
                onChange={({ currentTarget: { checked } }) => {
                  check[mode] = checked ? "Y" : "N";
                }}
              />
            ),
          })),
        ]}
      />
    </>
  ),
  reviewHeading: generic.common.review,
  buttons: { review: nls.submit },
  // Takes the fetched values, not the edited ones, and refetches the same sets in the same shape,
  // so both can be compared by task code. Before any set is loaded there is no value.
  record: ({ sets, before }) => {
    const read = (Object.keys(sets) as Range[]).filter((set) => sets[set].value);
    return {
      value: read.length ? byTask([...before.values()]) : undefined,
      refetch: async () => byTask((await Promise.all(read.map(fetchChecks))).flat()),
    };
  },
  /** Only contains the checks that were changed, from both sets. */
  request: ({ sets, before }) => ({
    fraudChecks: Object.values(sets)
      .flatMap(({ value = {} }) => Object.values(toJS(value)))
      .filter((check) => isChanged(check, before.get(check.taskCode)!)),
  }),
  /** Without a change there is nothing to review. */
  review({ fraudChecks }) {
    // Undefined lets the review go on; the empty string stops it after the message.
    if (fraudChecks.length) return undefined;
    showMessages(null, [nls.unchanged], "INFO");
    return "";
  },
  reviewData: async () => ({ known: await fetchAll() }),
  before: async ({ fraudChecks }) => {
    const checks = await fetchAll();
    // Keeps the order of the request and relies on each task code still being in one of the sets.
    return { fraudChecks: fraudChecks.map(({ taskCode }) => checks.find((check) => check.taskCode === taskCode)!) };
  },
  // `saveChecks` strips the names, so labels are looked up by task code, with the code itself as
  // fallback. N and Y give "DECIDE"; two N give "-".
  rows: ({ fraudChecks }, { known }) =>
    fraudChecks.map((check) => ({
      label: known.find(({ taskCode }) => taskCode === check.taskCode)?.transactionName ?? check.taskCode,
      value:
        modes
          .filter((mode) => check[mode] === "Y")
          .map((mode) => nls[mode])
          .join(", ") || "-",
    })),
  send: ({ fraudChecks }) => saveChecks(fraudChecks),
});
