/*
 * Shows a request for access for review, next to the present state if there is one. The view model
 * first turns the request into a full access record, then loads the wanted and the present set-up.
 * Both go through the same rows and the same table, so they can be compared. Confirming sends the
 * data that the screen received, not the set-up built from it.
 */
import { reading } from "@/base-models/calls/reading";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Compared } from "@/framework/elements/api/display/compared";
import { differenceRows } from "@/framework/elements/api/display/differences";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type AccessRecord, findAccess, type Removal, saveAccess } from "./access";
import { accessRows, headingOf, named, TransactionMapping } from "./access-details";
import { nls } from "./resource-access.texts";
import { attributeChanges, fetchSetUp } from "./set-up";

interface Params extends ConflictCheck {
  data: AccessRecord | Removal;
  mode?: "approval";
}

const viewModelOf = ({ params: { data } }: ComponentParams<Params>) => {
  const setUp = reading(async () => {
    // Only a full record has a module. A removal has just an ID and its party or user, so its
    // record has to be searched for.
    const access = "module" in data ? data : await findAccess(data);
    const { partyId, userId, module } = access;
    const subject = { partyId, userId, module };
    // The first call applies the record under review, the second has only the subject. Neither
    // needs the other's result, so they run together.
    const [wanted, present] = await Promise.all([fetchSetUp(subject, access), fetchSetUp(subject)]);
    // If `kept` is falsy, so is `present`, and the review shows neither a state before nor any
    // differences.
    return { wanted, present: present.kept && present };
  });
  // The read isn't awaited here, so the screen can open while `Loaded` follows its progress.
  setUp.read();
  return { setUp, send: () => saveAccess(data as AccessRecord) };
};

/** The review of a request for access. It's loaded from what is sent, so that maker and approver see the same. */
export const accessReview = screen(viewModelOf, ({ setUp, send }) => (
  <Loaded reading={setUp}>
    {({ wanted, present }) => (
      <Review
        transactionName={headingOf(wanted.subject)}
        banner={named(nls.info.review, wanted.subject.module)}
        rows={[
          { heading: nls.headings.review },
          ...accessRows(wanted),
          ...differenceRows(present ? attributeChanges(present, wanted) : []),
        ]}
        before={present && [{ heading: nls.headings.review }, ...accessRows(present)]}
        onConfirm={send}
      >
        <Compared before={present && <TransactionMapping setUp={present} heading={named(nls.headings.summary, wanted.subject.module)} />}>
          <TransactionMapping setUp={wanted} heading={named(nls.headings.summary, wanted.subject.module)} />
        </Compared>
      </Review>
    )}
  </Loaded>
));
