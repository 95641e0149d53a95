/*
 * Shows the access of a party or user, or leads through setting it up: first the accounts, then
 * the transactions, then the review. One SetUp, held by the reading, goes through all steps: next
 * tidies it, save checks it and turns it into entries. The transactions screen gets the view model
 * itself, so both steps share the tab and the set-up. The review gets beginAnew for conflicts,
 * which drops the entries sent back and reads again.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { beginElsewhere } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { accessListOf, deleteAccessLevel } from "@/records/access-levels";
import type { AccessAccountType, AccessEntry, AccessSubject } from "@/records/account-access";
import { nls as generic } from "@/resources/nls/generic";
import { AccessDetails } from "./access-details";
import { nls } from "./access-management.texts";
import { levelName, levelOf, needed, typesOf } from "./levels";
import { MappingModules } from "./mapping-modules";
import { aboutSubject, accessEntriesOf, fetchSetUp, inOrder, type SetUp } from "./set-up";

interface Params extends AccessSubject {
  /** True if existing access is being edited. Otherwise, it's only shown. */
  isEdited?: boolean;
  /** The entries of a request that was sent back. */
  wanted?: readonly AccessEntry[];
}

const viewModelOf = ({ params: { isEdited = false, wanted, ...subject }, dashboard, name }: ComponentParams<Params>) => {
  const { review, removal } = levelOf(subject);
  // The reading's function looks this up at each read, so clearing it in beginAnew makes the next
  // read start from the stored access alone.
  let again = wanted;
  return viewModel({
    subject,
    setUp: reading(() => fetchSetUp(subject, again)),
    isEdited,
    tab: "CSA" as AccessAccountType,
    visited: observable.set<AccessAccountType>(wanted ? typesOf(subject) : ["CSA"]),
    /** True once the user has continued to the transactions. The accounts can't be changed any more then. */
    isMapped: false,

    opened() {
      dashboard.headerName = isEdited ? nls.headings.editAccountMapping : levelName(subject);
      dashboard.beforeBack = () => (this.isChanged() ? nls.common.backMessage : undefined);
      this.setUp.readOnce();
    },
    edit: () => dashboard.loadNamed(name, { ...subject, isEdited: true }),
    delete: (setUp: SetUp) => deleteAccessLevel(subject, accessEntriesOf(setUp)),
    removalOf: ({ names }: SetUp) =>
      format(removal, {
        partyId: subject.partyId,
        partyName: names.party,
        userName: names.user,
        linkedPartyId: subject.relatedPartyId,
        linkedPartyName: names.related,
      }),

    back: dashboard.hideDetails,
    async cancel() {
      if (this.isChanged() && !(await askUser(generic.common.cancel, nls.common.cancelConfirm))) return;
      await dashboard.loadComponent("user-access-management-base");
    },
    // Editing counts as a change from the start, even before any input. New access counts only
    // once an account of a needed type is chosen, so a user who chose only optional ones can leave
    // without a question.
    isChanged(): boolean {
      const { value } = this.setUp;
      return isEdited || (!!value?.isNew && value.types.some(({ type, chosen }) => needed.includes(type) && chosen.length));
    },
    next({ isNew, types }: SetUp) {
      // Having opened the tab is enough, even if nothing was chosen there. A request that was sent
      // back starts with all its types visited, otherwise only CSA is.
      if (isNew && needed.some((type) => !this.visited.has(type))) return showMessages(null, [nls.common.accountsTabVisitMessage]);
      // Compared with null because false is a decision too: it means Manual.
      const undecided = isNew && subject.userId && subject.relatedPartyId && types.find(({ auto }) => auto === null);
      if (undecided) {
        this.tab = undecided.type;
        return showMessages(null, [nls.info.accountTransactionSetup]);
      }
      for (const access of types) {
        access.accounts = inOrder(access.accounts, access.chosen);
        // An account that is no longer chosen must not keep transactions ticked on an earlier
        // pass.
        for (const account of access.accounts) if (!access.chosen.includes(account)) account.ticks.set(new Set());
      }
      const chosen = types.filter((access) => access.chosen.length).map(({ type }) => type);
      // New access starts at the first type with a chosen account. When editing, the tab stays
      // unless it has none: with TRD and LON chosen and the tab on CSA, TRD opens.
      if (chosen[0] && (isNew || !chosen.includes(this.tab))) this.tab = chosen[0];
      this.isMapped = true;
      return dashboard.loadComponent("account-transactions-mapping", {}, this);
    },
    save(setUp: SetUp) {
      const { isNew, types, began: baseline } = setUp;
      // Only chosen accounts are checked, as next has emptied the ticks of the others. One chosen
      // account without a transaction is enough to stop.
      const unmapped = types.find(({ chosen }) => chosen.some(({ ticks }) => !ticks.get().size));
      if (unmapped) {
        this.tab = unmapped.type;
        return showMessages(null, [nls.common.transactionTabVisitMessage]);
      }
      // The property name depends on the subject. The review finds the entries again through the
      // same accessListOf.
      const data = { ...subject, [accessListOf(subject)]: accessEntriesOf(setUp) };
      return dashboard.loadComponent(review, { data, isNew, baseline, onConflict: this.beginAnew });
    },
    /** Starts again with the current access after another user has changed it. */
    beginAnew() {
      beginElsewhere();
      again = undefined;
      this.isMapped = false;
      // The read starts in either case, but on a review screen the method returns false instead of
      // its result.
      const shown = this.setUp.read();
      return !dashboard.isReviewScreen && shown;
    },
  });
};

export type AccessExclusion = ReturnType<typeof viewModelOf>;

/** The access of a party or a user, or the form in which it's set up or edited. */
export const accessExclusion = screen(viewModelOf, (vm) => (
  <Loaded reading={vm.setUp}>
    {(setUp) =>
      setUp.isNew || vm.isEdited ? (
        <MappingModules vm={vm} setUp={setUp} />
      ) : (
        <RecordPage
          rows={aboutSubject(setUp)}
          onEdit={vm.edit}
          actions={[
            {
              label: generic.common.delete,
              final: true,
              question: vm.removalOf(setUp),
              transactionName: levelName(setUp.subject),
              onClick: () => vm.delete(setUp),
            },
          ]}
        >
          <AccessDetails setUp={setUp} />
        </RecordPage>
      )
    }
  </Loaded>
));
