/*
 * Reads the transfers of a date range and lists them, with a filter by payee that works on the
 * transfers already read. A MobX reaction, alive from `opened` to `closed`, reads again when a
 * date changes. A change of payee reads nothing: it only makes `shown` compute its list anew.
 */
import { compareStructural, observable, reaction } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { addMonths, getDate } from "@/base-models/dates";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../fund-transfer-history.texts";
import { fetchHistory, payeeName, TransferHistory } from "../transfer-history";

const { FundsTransferHistory: labels } = nls;

/** The transfers of a period, to all payees or to one of them. */
export default screen(
  () => {
    const toDate = getDate("ISO_DATE");
    // Does nothing until `opened` puts the reaction's disposer here, so `closed` can call it in
    // either case.
    let stop = () => {};
    const vm = viewModel({
      // Starts with the past month. The current calendar month would hide yesterday's transfers on the 1st.
      criteria: observable({ fromDate: addMonths(toDate, -1), toDate, payee: labels.allPayees }),
      payments: reading(fetchHistory),
      get payees(): string[] {
        // Keeps the chosen payee in the list, even if the period has no payments to them.
        return [...new Set([labels.allPayees, vm.criteria.payee, ...(vm.payments.value ?? []).map(payeeName)])];
      },
      opened() {
        // The data function returns a new array on each run. The structural comparison keeps equal
        // dates from counting as a change, which the default comparison by identity would not.
        stop = reaction(
          () => [vm.criteria.fromDate, vm.criteria.toDate] as const,
          ([fromDate, toDate]) => {
            // While one of the dates is cleared nothing is read.
            if (fromDate && toDate) vm.payments.read(fromDate, toDate);
          },
          { fireImmediately: true, equals: compareStructural },
        );
      },
      closed: () => stop(),
      // Stays undefined until there is a value. The label for all payees is also its value in the
      // list, so it is compared as text.
      get shown() {
        const { payee } = vm.criteria;
        return vm.payments.value?.filter((payment) => payee === labels.allPayees || payeeName(payment) === payee);
      },
    });
    return vm;
  },
  (vm) => (
    <>
      <FormSection>
        <DateRange
          from={field(vm.criteria, "fromDate")}
          to={field(vm.criteria, "toDate")}
          presets={["currentMonth", "previousMonth", "previousQuarter"]}
          max={getDate()}
        />
        <SelectField
          label={labels.payee}
          required
          options={vm.payees.map((name) => ({ value: name, label: name }))}
          {...field(vm.criteria, "payee")}
        />
      </FormSection>
      <TransferHistory payments={vm.payments.failed ? vm.payments : vm.shown} />
    </>
  ),
  { heading: labels.fundHistory },
);
