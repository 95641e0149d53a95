/*
 * Collects new limits for one user in a form and hands the resulting request to a review screen.
 * The chosen touch point determines which limits are read, and the chosen transaction picks the
 * rows shown from them. New figures are kept in `entered.revisions` under names that contain both
 * choices, so those for one transaction stay apart from those for another. Saving packs the
 * revised levels of the rows in view and asks before leaving out figures entered elsewhere. It
 * also passes on a baseline, by which a change made by somebody else can be noticed.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { addDays, getDate } from "@/base-models/dates";
import { bidi, format, namesInText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { baselineOf, beginElsewhere } from "@/base-models/service/changes";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { trackEntries } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchFirstLimitDay, fetchUserLimits, type UserLimits } from "@/records/limits";
import { fetchLimitedTasks } from "@/records/tasks";
import { fetchOpenTouchPoints } from "@/records/touch-points";
import { fetchUser } from "@/records/users";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as generic } from "@/resources/nls/generic";
import { nls as common } from "@/resources/nls/user-management-common";
import { type Level, levelsOn, linkagesOf } from "../levels";
import { nls as enquiry } from "../user-limit.texts";
import { customLimitRows, type LimitRow, levelNames, packagesOf, placeOf, type Revisions } from "./limit-rows";
import { type Revision, revisionOf } from "./request";
import { nls } from "./texts";

const texts = nls.BankCustomLimits;

/**
 * Creates a new `revisions` object on each call, so forms don't share figures. Empty strings mark
 * fields without a choice, which lets `||=` fill in defaults later without replacing what the user
 * entered.
 */
const newRevision = () => ({ touchPoint: "", transaction: "", effectiveDate: "", endDate: "", revisions: {} as Revisions });

function bankCustomLimits(component: ComponentParams<{ userId: string }>) {
  const { params, dashboard } = component;
  const { userId } = params;
  // The `begin` that `trackEntries` returns is left out, as the view model has its own, which
  // reads the limits again.
  const { begin: _, ...form } = trackEntries(component, observable(newRevision()));
  const { entered } = form;
  return viewModel({
    ...form,
    userId,
    user: reading(() => fetchUser(userId)),
    touchPoints: reading(fetchOpenTouchPoints),
    transactions: reading(fetchLimitedTasks),
    limits: reading(async (touchPoint: string) => {
      const held = await fetchUserLimits({ userId }, touchPoint);
      // Each row's name starts with its place: `APINTERNET` and `PC_F_INTRNL` give the prefix
      // `APINTERNET PC_F_INTRNL `. `others` relies on this to find out where a figure was entered.
      const rowsOf = (code: string, levels: readonly Level[]) =>
        levels.flatMap((level) => customLimitRows(level, placeOf(touchPoint, code)));
      // The rows show the levels of today, while `save` works out those of the effective date. It
      // does so from `held`, which is why that is returned as well.
      const rows = new Map([...levelsOn(getDate("ISO_DATE"), held)].map(([code, levels]) => [code, rowsOf(code, levels)]));
      return { rows, held };
    }),
    firstDay: reading(fetchFirstLimitDay, (day) => {
      // A day that the user picked before the answer arrived is kept.
      entered.effectiveDate ||= day;
    }),

    opened() {
      dashboard.cancelQuestion = cancelQuestions.operation;
      // If the user's details are already there, the form keeps its entries and the limits read
      // earlier.
      if (!this.user.value) this.start();
    },
    async start() {
      // Not awaited, so a slow answer doesn't delay the other readings. `EffectiveDate` reports
      // this one as loading in the meantime.
      this.firstDay.read();
      await Promise.all([this.user.read(), this.touchPoints.readValue(), this.transactions.read()]);
      // The user may have chosen a touch point in the meantime.
      entered.touchPoint ||= this.touchPoints.value?.find(({ currentLoggedIn }) => currentLoggedIn)?.id ?? "";
      // Choosing a touch point runs `begin`, which already requests the limits. Reading them here
      // too would repeat that call.
      if (entered.touchPoint && !this.limits.args) await this.readLimits();
    },
    async readLimits() {
      // Noted before the wait, because the field may be emptied during it if the transaction has
      // no limits at the new touch point. Checking only afterwards would let the default below
      // replace the user's choice with a different transaction.
      const isChosen = !!entered.transaction;
      // Drops the previous touch point's rows first, so they can't be taken for those of the new
      // one while it's loading.
      this.limits.clear();
      await this.limits.readValue(entered.touchPoint);
      // Picks the first transaction that has limits. If there are none, the field stays empty.
      if (!isChosen) entered.transaction ||= [...(this.limits.value?.rows.keys() ?? [])][0] ?? "";
    },
    /** Loads the limits again, for another touch point or after another user has changed them. */
    begin(): Promise<void> {
      beginElsewhere();
      return this.readLimits();
    },
    get rows(): LimitRow[] {
      // Empty while the limits are loading. `save` takes its figures from these rows alone, so
      // revisions of other transactions stay behind in `entered.revisions`.
      return this.limits.value?.rows.get(entered.transaction) ?? [];
    },
    /** The names of the chosen touch point and transaction. Undefined until both are known. */
    get subject(): Pick<Revision, "accessPointValue" | "transactionName"> | undefined {
      const touchPoint = this.touchPoints.value?.find(({ id }) => id === entered.touchPoint);
      const transaction = this.transactions.value?.find(({ id }) => id === entered.transaction);
      // The request carries these texts instead of ids, so `present` has to find the touch point
      // by its description.
      return touchPoint && transaction && { accessPointValue: touchPoint.description, transactionName: transaction.name };
    },
    /**
     * The names of other transactions with new limits. These aren't sent, as each transaction at a touch point needs a request of its own.
     */
    get others(): string[] {
      // A revision of 0 counts as a new limit; null doesn't.
      const revised = Object.entries(entered.revisions).flatMap(([name, value]) => (value == null ? [] : [name]));
      // Tries each touch point with each transaction, except the pair in view. The space that ends
      // the prefix matters: `APINTERNET PC_F ` doesn't match a name that starts with `APINTERNET
      // PC_F_INTRNL `.
      return (this.touchPoints.value ?? []).flatMap((touchPoint) =>
        (this.transactions.value ?? [])
          .filter(({ id }) => id !== entered.transaction || touchPoint.id !== entered.touchPoint)
          .filter(({ id }) => revised.some((name) => name.startsWith(placeOf(touchPoint.id, id))))
          .map(({ name }) => bidi`${name} (${touchPoint.description})`),
      );
    },
    async save() {
      const { effectiveDate, endDate, touchPoint, transaction, revisions } = entered;
      const { held } = this.limits.value!;
      const expiryDate = endDate || undefined;
      // Figures that weren't revised are filled in from the user's own limits on the effective
      // date, which may differ from today's. If only a daily count of 3 is entered and the own
      // daily amount on that day is 9,000, the package contains both.
      const planned = levelsOn(effectiveDate, held).get(transaction) ?? [];
      const limitPackageDTOList = packagesOf(this.rows, revisions, planned, effectiveDate, expiryDate);
      // Checked before the question, so nobody is asked about other transactions when this one has
      // nothing to send.
      if (!limitPackageDTOList.length) return showMessages(null, [texts.noChangeError]);
      const question = format(texts.othersLost, { transactions: namesInText(this.others) });
      // Declining leaves the entries as they are, so the user can still switch to the other
      // transaction and save that one.
      if (this.others.length && !(await askUser(texts.header, question))) return;
      const data: Revision = {
        userId,
        limitPackageDTOList,
        ...this.subject!,
        effectiveDate,
        expiryDate,
      };
      /**
       * Returns the user's own limits that the request replaces. They must not have changed, as limits that weren't revised are sent again.
       */
      const ownOf = ({ own }: UserLimits) =>
        limitPackageDTOList.flatMap(({ targetLimitLinkages = [], ...place }) =>
          targetLimitLinkages.flatMap(({ target }) => linkagesOf({ ...place, target }, own)),
        );
      // Both sides of the baseline go through `ownOf`, which narrows them to the targets in this
      // request. A change to the user's limits for another target therefore isn't a conflict.
      await dashboard.loadComponent("review-bank-custom-limits", {
        data,
        baseline: baselineOf(ownOf(held), async () => ownOf(await fetchUserLimits({ userId }, touchPoint))),
        onConflict: () => {
          // The read starts in either case, before the check. The caller gets its promise if no
          // review screen is showing, and `false` otherwise.
          const read = this.begin();
          return !dashboard.isReviewScreen && read;
        },
      });
    },
  });
}

/** The day from which the limits apply. The form can't be sent until the bank has returned the first possible day. */
const EffectiveDate = observer(({ vm }: { vm: ReturnType<typeof bankCustomLimits> }) => {
  useReportLoading(vm.firstDay.busy);
  return <DateField label={texts.effectiveDate} required min={vm.firstDay.value} {...field(vm.entered, "effectiveDate")} />;
});

/** Lets an administrator revise a user's limits. */
export default screen(
  bankCustomLimits,
  (vm, dashboard) => (
    <FormPage sendsNothing submit={generic.common.save} onSubmit={vm.save} onBack={dashboard.hideDetails}>
      <Loaded reading={vm.user}>
        {(user) => (
          <PageSection heading={texts.userDetails}>
            <Rows
              rows={[
                { label: texts.username, value: user.username },
                {
                  label: texts.fullName,
                  value: format(texts.fullNameTemplate, user),
                },
                { label: texts.userType, value: user.userType.enterpriseRoleId, options: optionsOf(common.userTypes) },
                { label: texts.party, value: user.partyId },
              ]}
            />
          </PageSection>
        )}
      </Loaded>
      <FormSection>
        <SelectField
          label={texts.accessPoints}
          required
          options={optionsFrom(vm.touchPoints, (all) => all.map(({ id, description }) => ({ value: id, label: description })))}
          {...field(vm.entered, "touchPoint", vm.begin)}
        />
        <SelectField
          label={texts.transactions}
          required
          options={optionsFrom(
            vm.transactions,
            (all) =>
              vm.limits.value && all.filter(({ id }) => vm.limits.value!.rows.has(id)).map(({ id, name }) => ({ value: id, label: name })),
          )}
          storedLabel={(transaction) => vm.transactions.value?.find(({ id }) => id === transaction)?.name}
          {...field(vm.entered, "transaction", beginElsewhere)}
        />
        <EffectiveDate vm={vm} />
        <DateField
          label={texts.endDate}
          min={vm.entered.effectiveDate && addDays(vm.entered.effectiveDate)}
          {...field(vm.entered, "endDate")}
        />
      </FormSection>
      {vm.subject && <PendingApproval endpoint={[revisionOf(vm.subject), { userId: vm.userId }]} />}
      <Loaded reading={vm.limits} needed>
        {({ rows }) =>
          rows.size ? (
            [...new Set(vm.rows.map(({ level }) => level))].map((level) => (
              <Component
                key={`${vm.entered.transaction} ${level.id}`}
                name="limit-data-grid"
                params={{ name: levelNames[level.id], rows: vm.rows.filter((row) => row.level === level), revisions: vm.entered.revisions }}
              />
            ))
          ) : (
            <p>{enquiry.limitsInquiry.messages.noDataFoundMassage}</p>
          )
        }
      </Loaded>
    </FormPage>
  ),
  { heading: texts.header },
);
