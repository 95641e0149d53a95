/*
 * Lists the existing currency pairs and collects new ones to be reviewed together. `add` moves the
 * chosen pair into `selected`, `leaveOut` takes it out again, and `save` joins the selected pairs
 * with the one shared window and opens the review screen, which makes the request. The pairs of
 * one request share both status and window: `add` enforces the first, and `save` applies the
 * second.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type ForexPair, type ForexSettings, fetchForexPairs, pairOf } from "@/records/forex-deals";
import { PairTable } from "../pair-table";
import { fetchDealtPairs, fetchForexDealTimerFlag, newForexSettings } from "../settings";
import { nls } from "../view-forex-deal-settings.texts";
import { enteredOf, newWindow, WindowFields, windowOf } from "../window-fields";

const { errorMessage } = nls;

/**
 * Has no window of its own, as there is one for all selected pairs.
 */
type Selected = Pick<ForexPair, "currency1" | "currency2" | "status">;

const dealSettings = ({ params, dashboard }: ComponentParams<{ sentBack?: ForexSettings }>) => {
  // A request that was sent back supplies the starting pairs, and its first pair supplies the
  // switch and the window for all of them. Without one, the list is empty, the switch is on and
  // the window is new.
  const { forexDealMaintenanceList: begun } = params.sentBack ?? newForexSettings();
  return viewModel({
    known: reading(async () => {
      // All three reads must succeed before the list or the form is shown.
      const [offered, pairs, timer] = await Promise.all([fetchDealtPairs(), fetchForexPairs(), fetchForexDealTimerFlag()]);
      return { offered, pairs, timer };
    }),
    pair: "",
    active: begun?.[0]?.status !== "I",
    selected: begun as Selected[],
    /** How long rates are valid. This applies to all pairs that are added together. */
    window: observable(begun?.[0] ? enteredOf(begun[0].refreshWindow) : newWindow()),
    add() {
      // The switch is read at the moment of adding. Moving it later doesn't change pairs that are
      // already selected.
      const status = this.active ? "A" : "I";
      const { offered, pairs } = this.known.value!;
      // `pair` holds the text from `pairOf`, which is also the value of the options, so the
      // currencies are looked up again by that text. Nothing is found if the user hasn't chosen.
      const chosen = offered.find((one) => pairOf(one) === this.pair);
      if (!chosen) return showMessages(null, [errorMessage.noCurrSelectedToAdd]);
      // A pair may neither exist already nor be selected twice, so both lists are searched.
      if ([...pairs, ...this.selected].some((one) => pairOf(one) === this.pair))
        return showMessages(null, [format(errorMessage.duplicateError, { pairTemp: this.pair })]);
      // Keeps one status per request. If a pair was added with the switch on (`A`) and the switch
      // is then turned off, the next pair would be `I`, so it is refused. To change the status,
      // the user has to remove the selected pairs first.
      if (this.selected.some((one) => one.status !== status)) return showMessages(null, [errorMessage.onSwitchChange]);
      // Puts a new array in place of the old one, which leaves the list from the parameters
      // unaltered.
      this.selected = [...this.selected, { ...chosen, status }];
      // Only the choice is cleared. The switch stays as it is, since the next pair needs the same
      // status.
      this.pair = "";
    },
    leaveOut(pair: string) {
      // Removes by the pair's text, which is unique within the list because `add` refuses
      // duplicates.
      this.selected = this.selected.filter((one) => pairOf(one) !== pair);
    },
    save() {
      if (!this.selected.length) return showMessages(null, [errorMessage.noCurrSelectedToSave]);
      // Converted once and given to every pair. An active window with 5 in the minutes and no
      // seconds becomes 5 and 0; an inactive one becomes 0 and 0, whatever was entered.
      const refreshWindow = windowOf(this.window);
      // Copies the fields by name, because pairs from a request that was sent back may still carry
      // their earlier window, which must not replace the shared one.
      const data = {
        forexDealMaintenanceList: this.selected.map(({ currency1, currency2, status }) => ({
          currency1,
          currency2,
          status,
          refreshWindow,
        })),
      };
      // `isNew` makes the review add the pairs instead of updating them. No baseline is passed, as
      // new pairs have no earlier values that could have changed.
      return dashboard.loadComponent("review-forex-deal-settings", { data, isNew: true });
    },
  });
};

/** The currency pairs in which companies can book deals, with a form to add more. */
export default screen(
  dealSettings,
  (vm) => (
    <Loaded reading={vm.known}>
      {({ offered, pairs, timer }) => (
        <>
          <PageSection
            heading={nls.currPairList}
            aside={
              pairs.length > 0 && (
                <ScreenButton variant="default" to="edit-forex-deal-settings">
                  {nls.editSettings}
                </ScreenButton>
              )
            }
          >
            <PairTable label={nls.currPairList} rows={pairs} timer={timer} />
          </PageSection>
          <FormPage sendsNothing submit={nls.save} onSubmit={vm.save}>
            <FormSection heading={nls.label1}>
              <SelectField
                label={nls.currCombo}
                placeholder={nls.select}
                options={offered.map((one) => ({ value: pairOf(one), label: pairOf(one) }))}
                {...field(vm, "pair")}
              />
              <SwitchField label={nls.pairStatus.A} {...field(vm, "active")} />
              <CallButton variant="default" w="fit-content" onClick={vm.add}>
                {nls.addPair}
              </CallButton>
            </FormSection>
            {vm.selected.length > 0 && (
              <PageSection heading={nls.label2}>
                <PairTable
                  label={nls.label2}
                  rows={vm.selected.map((one) => ({ ...one, refreshWindow: windowOf(vm.window) }))}
                  timer={false}
                  actions={(one) => [{ label: nls.remove, onClick: () => vm.leaveOut(pairOf(one)) }]}
                />
              </PageSection>
            )}
            {timer && (
              <FormSection heading={nls.refreshTimeFrame}>
                <WindowFields window={vm.window} />
              </FormSection>
            )}
          </FormPage>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.header, reads: "known" },
);
