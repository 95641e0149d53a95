/*
 * Lists passwords that haven't been printed yet and sends the selected ones to be printed. The
 * search page fills `kits` from the criteria and reports the selection to `choose`; the print
 * button appears once a search has found something. `print` then sends `chosen` and opens the
 * confirmation, which lists accepted and failed numbers separately.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { SelectedCount } from "@/components/user-print-information/selected-count";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { PasswordKit } from "@/records/password-kits";
import { blankCriteria, kitColumns, kitFields } from "../kit-search";
import { fetchKits, type KitCriteria, printKits } from "../kits";
import { nls } from "../pre-print.texts";

const { messages } = nls;

/**
 * The search starts with retail users because the user type is mandatory here, so it can't begin
 * blank as in `blankCriteria`.
 */
const printPrePrint = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable<KitCriteria>({ ...blankCriteria(), userType: "RETAIL" }),
    kits: reading((criteria: KitCriteria) => fetchKits("N", criteria)),
    chosen: [] as PasswordKit[],
    choose(kits: PasswordKit[]) {
      this.chosen = kits;
    },
    async print() {
      // Keeps the selection as it was when printing started. `chosen` could be replaced while the
      // request is under way, and the confirmation has to account for the passwords that were
      // sent.
      const kits = this.chosen;
      if (!kits.length) return showMessages(null, [messages.noneChosen]);
      const answer = await printKits(kits);
      // Without a list in the answer the set is empty, so that all numbers count as failed.
      const printed = new Set(answer.prePrintDTOs?.map(({ passwordRefNumber }) => passwordRefNumber));
      // Splits the sent numbers by whether the bank returned them. If 11, 12 and 13 were sent and
      // 11 and 13 came back, `numbers(true)` gives 11 and 13, and `numbers(false)` gives 12.
      const numbers = (done: boolean) =>
        kits.map(({ passwordRefNumber }) => passwordRefNumber).filter((number) => printed.has(number) === done);
      await dashboard.loadComponent(
        "confirm-screen",
        confirmParams(answer, { transactionName: nls.pageTitle.print, messages: { AUTO_AUTH: messages.printed } }, [
          { label: messages.pasRefNum, value: numbers(true).join(", ") },
          { label: messages.failPasRefNum, value: numbers(false).join(", ") },
        ]),
      );
    },
  });

/** Sends the chosen passwords to the bank's printing service. */
export default screen(
  printPrePrint,
  (vm) => (
    <>
      <SearchPage
        label={nls.pageTitle.print}
        criteria={vm.criteria}
        results={vm.kits}
        columns={kitColumns}
        empty={messages.recordNotFound}
        selected={vm.chosen}
        onSelect={vm.choose}
      >
        {kitFields(vm.criteria, true)}
      </SearchPage>
      {!!vm.kits.value?.length && (
        <FormPage submit={nls.buttons.print} onSubmit={vm.print} onCancel={null} more={<SelectedCount of={vm.chosen} />} />
      )}
    </>
  ),
  { heading: nls.pageTitle.print },
);
