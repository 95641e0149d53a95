/*
 * Shows the requested access beside the present one and sends it on confirmation. The subject is
 * completed from data, then fetchSetUp runs twice for it: with the sent entries for the wanted
 * state, and without them for the present one. The differences between the two become additional
 * rows.
 */
import { reading } from "@/base-models/calls/reading";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Compared } from "@/framework/elements/api/display/compared";
import { differenceRows } from "@/framework/elements/api/display/differences";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { accessListOf, createAccess, updateAccess } from "@/records/access-levels";
import type { AccessEntry, AccessSubject } from "@/records/account-access";
import { accessSubjectOf } from "@/records/parties";
import { AccessDetails } from "./access-details";
import { nls } from "./access-management.texts";
import { levelName } from "./levels";
import { aboutSubject, accountChanges, fetchSetUp } from "./set-up";

interface Params extends ConflictCheck {
  /** The party or user whose access it is, with the entries that are sent. */
  data: Partial<AccessSubject> & Partial<Record<string, unknown>>;
  isNew?: boolean;
  mode?: "approval";
}

const viewModelOf = ({ params: { data, isNew }, dashboard }: ComponentParams<Params>) => {
  // The entries lie under a property whose name depends on the subject, just as the form stored
  // them.
  const entries = data[accessListOf(data)] as AccessEntry[];
  const setUp = reading(async () => {
    const subject = await accessSubjectOf(data);
    // Neither read needs the other, so they run together. If one fails, the whole reading fails.
    const [wanted, present] = await Promise.all([fetchSetUp(subject, entries), fetchSetUp(subject)]);
    // Where no access exists yet, there is nothing to compare, so the differences and the earlier
    // view are left out.
    return { wanted, present: present.isNew ? undefined : present };
  });
  setUp.read();
  return {
    setUp,
    opened() {
      dashboard.cancelQuestion = nls.common.cancelConfirm;
    },
    // The value is there by then, as the confirmation is rendered only after loading. The entries
    // are sent as received, not rebuilt from the set-up.
    send: () => (isNew ? createAccess : updateAccess)(setUp.value!.wanted.subject, entries),
  };
};

/** The requested access. It's read from what is sent, so that maker and approver see the same. */
export const accessReview = screen(viewModelOf, ({ setUp, send }) => (
  <Loaded reading={setUp}>
    {({ wanted, present }) => (
      <Review
        transactionName={levelName(wanted.subject)}
        banner={wanted.subject.userId ? nls.info.reviewMessageUser : nls.info.reviewMessageParty}
        rows={[...aboutSubject(wanted), ...differenceRows(present ? accountChanges(present, wanted) : [])]}
        messages={nls.headings.savedSuccessfully}
        onConfirm={send}
      >
        <Compared before={present && <AccessDetails setUp={present} />}>
          <AccessDetails setUp={wanted} />
        </Compared>
      </Review>
    )}
  </Loaded>
));
