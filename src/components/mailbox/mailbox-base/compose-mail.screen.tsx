/*
 * Lets the user write a new mail and shows a notice once it is sent. The fields write into the
 * view model, and send turns them into a subject, a party and content records for sendMail. The
 * answer is kept in sent, which makes the notice appear; closing that finishes the screen.
 */
import { reading } from "@/base-models/calls/reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchMailSubjects } from "@/records/mails";
import type { Party } from "@/records/parties";
import { AttachFiles, contentsOf } from "../attach-files";
import { type Sent, sendMail } from "../letters";
import { nls } from "../mailbox.texts";
import { isAdminMailBox } from "../messages";
import { SentNotice } from "../sent-notice";

const { labels, messages, headers } = nls;

const composeMail = ({ dashboard }: ComponentParams) =>
  viewModel({
    /** True for the bank's staff, who choose the customer. Customers write for their own party. */
    forParty: isAdminMailBox(),
    party: null as Party | null,
    subjects: reading(fetchMailSubjects),
    subjectId: "",
    messageBody: "",
    files: [] as File[],
    sent: null as Sent | null,

    async send() {
      // The options of the required category field come from these same subjects, so a chosen id
      // has its subject here.
      const subject = this.subjects.value!.find(({ subjectId }) => subjectId === this.subjectId)!;
      // The party chosen by staff comes first. For customers it stays null, and the party id of
      // their profile is used, e.g. 000412.
      const party = { value: (this.party?.id ?? dashboard.userData.userProfile!.partyId).value };
      // The files are awaited while the arguments are built. If an upload fails, sendMail isn't
      // called, and no notice appears.
      this.sent = await sendMail(subject, { messageBody: this.messageBody, contentDTO: await contentsOf(this.files), party });
    },
  });

export default screen(
  composeMail,
  (vm, dashboard) => (
    <>
      <FormPage submit={labels.send} onSubmit={vm.send} onCancel={dashboard.hideDetails}>
        <FormSection>
          {vm.forParty && <PartyInput label={labels.party} required={messages.emptyParty} {...field(vm, "party")} />}
          <SelectField
            label={labels.category}
            required={messages.emptySubject}
            options={optionsFrom(vm.subjects, (all) => all.map(({ subjectId, subject }) => ({ value: subjectId, label: subject })))}
            {...field(vm, "subjectId")}
          />
          <TextArea label={headers.message} required={messages.emptyMail} maxLength={4000} rows={6} {...field(vm, "messageBody")} />
          <AttachFiles {...field(vm, "files")} />
        </FormSection>
      </FormPage>
      {vm.sent && <SentNotice answer={vm.sent} onClose={dashboard.finish} />}
    </>
  ),
  { heading: labels.composeMailLoaded, reads: "subjects" },
);
