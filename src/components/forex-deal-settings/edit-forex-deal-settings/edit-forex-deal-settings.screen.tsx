/*
 * Lets an administrator change the status and rate validity of existing currency pairs and sends
 * the changed ones to the review screen. Reading yields two parallel lists: `pairs`, as they were
 * read, and `edited`, the observable copies bound to the form. `save` compares the two by
 * position, so they must keep the same length and order. Nothing is stored from here: saving and
 * deleting both open a review screen, which makes the request.
 */
import { compareStructural, observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { baselineOf } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type ForexPair, type ForexSettings, fetchForexPairs, pairOf } from "@/records/forex-deals";
import { fetchForexDealTimerFlag, onePair } from "../settings";
import { nls } from "../view-forex-deal-settings.texts";
import { type EnteredWindow, enteredOf, WindowFields, windowOf } from "../window-fields";

/**
 * The form's copy of a pair. The status becomes a switch and the window becomes text entries;
 * `save` converts both back.
 */
interface Edited extends Pick<ForexPair, "currency1" | "currency2"> {
  active: boolean;
  window: EnteredWindow;
}

const editSettings = ({ params: { sentBack }, dashboard }: ComponentParams<{ sentBack?: ForexSettings }>) =>
  viewModel({
    known: reading(async () => {
      // Both reads must succeed, or the form isn't shown.
      const [pairs, timer] = await Promise.all([fetchForexPairs(), fetchForexDealTimerFlag()]);
      // If an approver has sent a request back, its pairs start with the values that were requested.
      const present = pairs.map((pair) => sentBack?.forexDealMaintenanceList?.find((one) => pairOf(one) === pairOf(pair)) ?? pair);
      // `present` and `edited` are each mapped from the list before without dropping an entry, so
      // position n is the same pair in all three lists. Any status other than `A` starts with the
      // switch off. Each pair is observable on its own, which lets its fields write to it
      // directly.
      const edited = present.map(
        ({ currency1, currency2, status, refreshWindow }): Edited =>
          observable({ currency1, currency2, active: status === "A", window: enteredOf(refreshWindow) }),
      );
      // `pairs` holds the values that were read, not those of a request that was sent back, so the
      // requested values still count as changes when saved.
      return { pairs, edited, timer };
    }),
    /** Only sends the pairs that were changed, as another user may have changed the others in the meantime. */
    save() {
      // The value is present because the form that calls this is only rendered once `known` is
      // loaded.
      const { pairs, edited } = this.known.value!;
      const forexDealMaintenanceList = edited
        .map(
          ({ currency1, currency2, active, window }): ForexPair => ({
            currency1,
            currency2,
            status: active ? "A" : "I",
            refreshWindow: windowOf(window),
          }),
        )
        .filter(({ status, refreshWindow }, at) => {
          // `at` is a position in the full mapped list, which makes it valid for `pairs`.
          // Filtering or sorting before this step would compare a pair with another one.
          const before = pairs[at]!;
          // The earlier window takes the same round trip as the form's. A window stored as
          // inactive with 5 minutes becomes empty entries and then 0 minutes and 0 seconds on both
          // sides, so it doesn't count as changed. The comparison has to be structural, since
          // `windowOf` returns a new object each time.
          return status !== before.status || !compareStructural(refreshWindow, windowOf(enteredOf(before.refreshWindow)));
        });
      if (!forexDealMaintenanceList.length) return showMessages(null, [nls.errorMessage.noCurrSelectedToSave]);
      // Restricts the baseline to the pairs that are sent. `ofThem` picks them out of a full list,
      // so a change to any other pair is left out of what is compared.
      const meant = new Set(forexDealMaintenanceList.map(pairOf));
      const ofThem = (all: readonly ForexPair[]) => ({ forexDealMaintenanceList: all.filter((pair) => meant.has(pairOf(pair))) });
      const baseline = baselineOf(pairs, fetchForexPairs, ofThem);
      // Opens this form again without `sentBack`, so it starts from newly read values and drops
      // the user's entries.
      const onConflict = () => dashboard.loadComponent("edit-forex-deal-settings", {});
      return dashboard.loadComponent("review-forex-deal-settings", { data: { forexDealMaintenanceList }, baseline, onConflict });
    },
    async opened() {
      // Doesn't read again after the review, so that the changes are kept.
      await this.known.readOnce();
    },
  });

/** Changes the currency pairs: their status, and how long their rates are valid. */
export default screen(
  editSettings,
  (vm, dashboard) => (
    <Loaded reading={vm.known}>
      {({ edited, timer }) => (
        <FormPage sendsNothing submit={nls.save} onSubmit={vm.save}>
          {edited.map((pair) => (
            <FormSection key={pairOf(pair)} heading={pairOf(pair)}>
              <PendingApproval endpoint={[onePair(pair)]} />
              <SwitchField label={`${pairOf(pair)} ${nls.pairStatus.A}`} {...field(pair, "active")} />
              <div>
                <ConfirmAction
                  label={nls.deletemsg}
                  onClick={() =>
                    dashboard.loadComponent("review-forex-deal-delete-settings", {
                      data: { currency1: pair.currency1, currency2: pair.currency2 },
                    })
                  }
                />
              </div>
              {timer && <WindowFields window={pair.window} />}
            </FormSection>
          ))}
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.editSettings },
);
