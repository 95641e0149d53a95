/*
 * Shows the stored access of a party or user to one module, or the wizard when there is none yet
 * or a change was asked for. The model reads one SetUp record, which the wizard edits in place and
 * save turns into the record for the review screen. Changing means loading the same screen again
 * with isEdited, so the form starts from a new reading. Saving sends nothing itself, whereas a
 * deletion is sent from here once its question is answered with yes.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { baselineOf } from "@/base-models/service/changes";
import { nls as accounts } from "@/components/account-access-management/access-management.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Progress } from "@/framework/elements/api/forms/progress";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { type AccessRecord, deleteAccess, readAccess, type Subject } from "../access";
import { accessRows, headingOf, named, TransactionMapping } from "../access-details";
import { nls } from "../resource-access.texts";
import { accessRecord, fetchSetUp, type SetUp } from "../set-up";
import { MappingWizard } from "./mapping-wizard";

interface Params extends Subject {
  /** True if existing access is to be changed. Otherwise it's shown first. */
  isEdited?: boolean;
  /** The access from a request that was sent back. */
  wanted?: AccessRecord;
}

const attributeDetails = ({ params: { isEdited = false, wanted, ...subject }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    subject,
    isEdited,
    setUp: reading(() => fetchSetUp(subject, wanted)),
    progress: new Progress(),
    // The warning before going back is given only for the form. For a record that is merely shown,
    // the function returns undefined.
    opened() {
      dashboard.beforeBack = () => (isEdited ? accounts.common.backMessage : undefined);
      this.setUp.readOnce();
    },
    edit: () => dashboard.loadComponent("attribute-details", { ...subject, isEdited: true }),
    save(setUp: SetUp) {
      // The baseline starts from setUp.kept, the stored access, and not from the values of a
      // returned request, which fetchSetUp puts only into the editable fields.
      const baseline = baselineOf(setUp.kept, async () => (await readAccess(subject)).attributeAccess);
      // After a conflict only the subject is passed on, so the stored access is shown again and
      // the edited values are dropped.
      const onConflict = () => dashboard.loadComponent("attribute-details", subject);
      return dashboard.loadComponent(subject.userId ? "review-user-base" : "review-party-base", {
        data: accessRecord(setUp),
        baseline,
        onConflict,
      });
    },
  });

/**
 * The module's attribute name is filled in by named, and the party and user by format.
 */
const removalOf = ({ subject, names }: SetUp): string =>
  format(named(subject.userId ? nls.info.deleteMessageUser : nls.info.deleteMessageParty, subject.module), {
    partyId: subject.partyId,
    partyName: names.party,
    username: names.user,
  });

/** The access of a party or user to one module, and the form that changes it. */
export default screen(
  attributeDetails,
  ({ setUp: found, isEdited, progress, edit, save }) => (
    <Loaded reading={found}>
      {(setUp) =>
        !setUp.kept || isEdited ? (
          <MappingWizard setUp={setUp} progress={progress} isEdited={!!setUp.kept} onSave={() => save(setUp)} />
        ) : (
          <RecordPage
            rows={accessRows(setUp)}
            onEdit={edit}
            actions={[
              {
                label: generic.common.delete,
                final: true,
                yes: generic.common.yes,
                question: removalOf(setUp),
                transactionName: headingOf(setUp.subject),
                // kept can't be undefined here, since without it the wizard is displayed instead.
                onClick: () => deleteAccess(setUp.kept!),
              },
            ]}
          >
            <TransactionMapping setUp={setUp} />
          </RecordPage>
        )
      }
    </Loaded>
  ),
  { heading: ({ subject }) => headingOf(subject) },
);
