/*
 * Drives the upload of one bulk file, from the choice of an identifier to the bank's answer.
 * uploadForm keeps the choices and the result in one view model, and UploadTemplate renders from
 * it: the form while uploaded is null, the outcome afterwards. The user's identifiers and the code
 * lists arrive together through read, and the identifier chosen from them decides which details,
 * file types and amount field appear. resultOf turns the bank's answer into a text, both for the
 * page and for the message shown if the user left before the answer came.
 */
import { Anchor, Group } from "@mantine/core";
import { runInAction } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format, formatDate, withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import { askUser } from "@/base-models/questions";
import { sentHere } from "@/components/approvals/sent-here";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import type { DashboardContext } from "@/framework/dashboard-context";
import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { optionsFrom, toSelectOption } from "@/framework/elements/api/display/options";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { viewModel } from "@/framework/screen";
import type { FileIdentifier } from "@/records/files";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as service } from "@/resources/nls/service-base";
import {
  type Codes,
  downloadTemplate,
  fetchCodes,
  fetchOwnIdentifiers,
  fetchSame,
  fileTypes,
  isDeleted,
  isFinancial,
  type SentFile,
  typesShown,
  uploadDocument,
} from "./files";
import { nls } from "./upload-file.texts";

const { fileUpload: texts } = nls;

/**
 * Describes the result of an upload. The bank may have received the file, but found errors in its records. Records that have no possible
 * approver are rejected at once.
 */
function resultOf({ status = "UPLOADED", counts, noOfRecords = 0, reason }: SentFile) {
  // The order of these checks matters: a reason means failure whatever the status, and the counts
  // are read only once the status is no longer UPLOADED. A missing status defaults to UPLOADED, so
  // such an answer is reported as pending.
  if (reason) return { outcome: "failed", severity: "ERROR", text: reason } as const;
  if (status === "UPLOADED") return { outcome: "pending", severity: "INFO", text: confirmTexts.confirm.pendingText } as const; // not checked yet
  // With ERROR 2 and REJECTED 1 in a file of 10 records, wrong is 3 and the text says 3 of 10.
  // Missing counts add 0, so a file past UPLOADED without counts is reported as done.
  const wrong = (counts?.ERROR ?? 0) + (counts?.REJECTED ?? 0);
  if (wrong) return { outcome: "pending", severity: "ERROR", text: format(texts.someWrong, { wrong, noOfRecords }) } as const;
  return { outcome: "done", severity: "DONE", text: texts.success } as const;
}

/** The tasks whose limits apply to files of payments, by the type of file. */
const tasks: Record<string, string> = { ITG: "FU_F_IFT", DTF: "FU_F_DFT", MIX: "FU_F_MFT" };

export function uploadForm(dashboard: DashboardContext) {
  const read = reading(async () => {
    const [identifiers, codes] = await Promise.all([fetchOwnIdentifiers(), fetchCodes()]);
    // If fetchOwnIdentifiers gives null or undefined, so does this read, and the code below has to
    // allow for a missing value.
    return identifiers && { identifiers, codes };
  });
  return viewModel({
    dashboard,
    read,
    fileIdentifier: "",
    file: [] as File[],
    amount: null as number | null,
    uploaded: null as SentFile | null,
    hasLeft: false,
    // Looked up in the loaded list each time, so it is undefined while loading and before a
    // choice; upload and the template both check for that.
    get identifier(): FileIdentifier | undefined {
      return read.value?.identifiers.find(({ fileIdentifier }) => fileIdentifier === this.fileIdentifier);
    },
    // Returning to the page keeps an earlier result in view, unless isDeleted holds for that file;
    // then the form starts empty.
    opened() {
      this.hasLeft = false;
      if (this.uploaded && isDeleted(this.uploaded)) this.another();
      read.read();
    },
    closed() {
      this.hasLeft = true;
    },
    async upload() {
      const { identifier, amount } = this;
      if (!identifier) return;
      // total stays null for a file without payments, and also if the amount is null or 0. That
      // skips the search for an earlier upload and the refresh of the accounts below.
      const total = isFinancial(identifier.transactionType) && amount ? { amount, currency: localCurrency() } : null;
      const file = this.file[0]!;
      // The search must come before the upload: if the user declines the question, the method ends
      // with nothing sent and the entered values kept.
      const same = total && (await fetchSame(identifier, file, total));
      if (same) {
        const date = formatDate(same.uploadDate, "dateTimeFormat");
        if (!(await askUser(service.sendTwice, format(texts.uploadedBefore, { ...same, date })))) return;
      }
      this.uploaded = await uploadDocument(identifier, file, total);
      // closed() may have run during the awaits above. The result page is then out of sight, so
      // the outcome is shown as a message.
      if (this.hasLeft) {
        const { severity, text } = resultOf(this.uploaded);
        showMessages(null, [withLabel(this.uploaded.fileName, text)], severity);
      }
      if (!this.uploaded.reason) dashboard.resumeRequest(); // the next file doesn't replace a request that was sent back
      // Code after an await no longer runs inside the MobX action that started it, so this write
      // gets an action of its own.
      runInAction(() => sentHere.set(sentHere.get() + 1));
      if (total) accountsChanged(); // payments that need no approval have already been made
    },
    // Setting uploaded back to null is what brings the form back; the loaded identifiers stay in
    // read.
    another() {
      Object.assign(this, { fileIdentifier: "", file: [], amount: null, uploaded: null });
    },
    details() {
      return dashboard.loadComponent("file-history", { fileRefId: this.uploaded!.fileRefId });
    },
  });
}

type UploadForm = ReturnType<typeof uploadForm>;

/**
 * The approval type is translated here because its label goes into a longer text; the other coded
 * rows pass their value along with the options. An unknown approval code is shown as it is.
 */
const about = ({ transactionType, formatType, approvalType, accountingType }: FileIdentifier, codes: Codes) => {
  const approval = codes.approvalTypes.map(toSelectOption).find(({ value }) => value === approvalType)?.label ?? approvalType;
  return [
    { label: texts.transactionType, value: transactionType, options: codes.transactionTypes },
    { label: texts.fileType, value: typesShown(formatType) ?? formatType, options: codes.formatTypes },
    { label: texts.approvalType, value: format(texts.approvalTypeDesc, { approvalType: approval }) },
    { label: texts.accountingType, value: accountingType, options: codes.accountingTypes },
  ];
};

/** The form for uploading a file. After that, it shows the result and the bank's reference. */
export function UploadTemplate(vm: UploadForm) {
  const { identifier, uploaded, read } = vm;
  if (uploaded) {
    const { outcome, text } = resultOf(uploaded);
    return (
      <>
        <OutcomeBanner outcome={outcome} title={texts.title}>
          {text}
        </OutcomeBanner>
        <ul>
          <li>{format(texts.fileIdis, { fileId: uploaded.fileIdentifier, description: uploaded.description })}</li>
          <li>{format(texts.fileNameis, uploaded)}</li>
          <li>{format(texts.fileRefIdis, uploaded)}</li>
        </ul>
        <Group>
          <CallButton onClick={vm.details}>{texts.viewFileDetails}</CallButton>
          <CallButton variant="default" onClick={vm.another}>
            {texts.done}
          </CallButton>
        </Group>
      </>
    );
  }
  // Both are undefined until the read has a value, so the details below wait for the identifier
  // and the codes.
  const { identifiers, codes } = read.value ?? {};
  return (
    <FormPage submit={texts.upload} onSubmit={vm.upload} onCancel={vm.dashboard.isDashboard ? null : undefined}>
      <FormSection>
        <SelectField
          label={texts.fileid}
          required={texts.selectFI}
          onlyAvailable
          options={optionsFrom(read, () =>
            identifiers?.map(({ fileIdentifier: fileId, description }) => ({
              value: fileId,
              label: format(texts.fileIdDesc, { fileId, description }),
            })),
          )}
          {...field(vm, "fileIdentifier")}
        />
      </FormSection>
      {read.busy && <LoadingMark /> /* a single identifier is selected automatically, and its details appear here */}
      {identifier && codes && (
        <PageSection aside={tasks[identifier.transactionType] && <ViewLimits taskCode={tasks[identifier.transactionType]!} />}>
          <Rows rows={about(identifier, codes)} />
        </PageSection>
      )}
      <FormSection>
        <FileInput
          label={texts.chooseFile}
          required={texts.noFileFoundErrorMessage}
          types={identifier && fileTypes[identifier.formatType]}
          maxSize={5 * MB}
          help={
            identifier && (
              <Anchor component="button" type="button" onClick={() => downloadTemplate(identifier.fileIdentifier)}>
                {texts.sample}
              </Anchor>
            )
          }
          {...field(vm, "file")}
        />
        {identifier && isFinancial(identifier.transactionType) && (
          <AmountInput label={texts.amount} required currency={localCurrency()} help={texts.amountOfAll} {...field(vm, "amount")} />
        )}
      </FormSection>
      {configuration.userSegment === "CORP" && <p>{texts.note1}</p>}
    </FormPage>
  );
}
