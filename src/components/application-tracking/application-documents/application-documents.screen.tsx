import { Group, Stack } from "@mantine/core";
import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { joinTexts } from "@/base-models/formatters";
import { markOf } from "@/components/origination/document-upload/attachments";
import attachments from "@/components/origination/document-upload/attachments.module.css";
import { Files, KeptFile } from "@/components/origination/document-upload/files";
import { Instructions } from "@/components/origination/document-upload/instructions";
import { documentsSize, documentTypes, isMandatory } from "@/components/origination/document-upload/model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/application-documents";
import { nls as generic } from "@/resources/nls/origination-generic";
import { nls as statuses } from "@/resources/nls/submission-status";
import { nls as table } from "@/resources/nls/table";
import { Return } from "../follow-up";
import { holderName } from "../holder-name";
import type { Tracked } from "../tracked";
import { type ApplicantDocuments, fetchChecklist, filesOf, type Line, linesOf, openFile, removeFile, send } from "./model";

interface Params {
  /** The list is shown as a part of the application's dashboard. */
  isSection?: boolean;
}

const applicationDocuments = ({ params: { isSection }, rootModel: tracked, dashboard }: ComponentParams<Params, Tracked>) => {
  const vm = viewModel({
    tracked,
    isSection,
    checklist: reading(
      () => fetchChecklist(tracked),
      (applicants) => vm.begin(applicants),
    ),
    /** Whose documents are shown. */
    owner: "",
    /** The user's own documents come first, then those of whoever else still has to send some. */
    begin(applicants: readonly ApplicantDocuments[]) {
      const own = applicants.find((applicant) => ownerIdOf(applicant)?.value === tracked.ownId);
      const first = own && isLacking(own) ? own : (applicants.find(isLacking) ?? own);
      this.owner ||= `${first ? applicants.indexOf(first) : 0}`;
    },
    /** Files that wait to be sent, by the line of the checklist: also those of an applicant who isn't shown now. */
    chosen: observable.map<string, File[]>({}, { deep: false }),
    opened() {
      if (!isSection) dashboard.headerName = nls.documents;
    },
    /** Once something has changed, the bank may wait for something else. */
    async renew() {
      await this.checklist.read();
      await tracked.renew();
    },
  });
  return vm;
};

type Documents = ReturnType<typeof applicationDocuments>;

/** What the bank wants to see of those who apply, and what it has got. */
export default screen(
  applicationDocuments,
  (vm) => (
    <>
      <Loaded reading={vm.checklist}>
        {(applicants) =>
          applicants.length > 0 && (
            <Stack align="stretch">
              {!isClosed(applicants, vm.tracked) && (
                <p>
                  {nls.uploadDocumentText1} <Instructions />
                </p>
              )}
              {applicants.length > 1 && (
                <SelectField
                  label={nls.applicant}
                  required
                  options={applicants.map((applicant, at) => ({
                    value: `${at}`,
                    label: joinTexts([ownerOf(applicant, vm.tracked), isLacking(applicant) && statuses.DOCUMENTS_MISSING]),
                  }))}
                  {...field(vm, "owner")}
                />
              )}
              {isClosed(applicants, vm.tracked) ? (
                <KeptPapers applicant={applicants[Number(vm.owner)]!} tracked={vm.tracked} />
              ) : (
                <Papers key={vm.owner} applicants={applicants} vm={vm} />
              )}
            </Stack>
          )
        }
      </Loaded>
      {!vm.isSection && <Return />}
    </>
  ),
  { reads: "checklist" },
);

/** The bank has decided by what it got: nothing is added to it or taken from it any more. */
const isClosed = (applicants: readonly ApplicantDocuments[], { progress }: Tracked): boolean =>
  progress === 100 && !applicants.some(isLacking);

/** The bank still waits for documents of his. */
const isLacking = (applicant: ApplicantDocuments): boolean =>
  linesOf([applicant]).some((line) => isMandatory(line) && !filesOf(line).length);

const ownerIdOf = ({ documentCategories: [first] }: ApplicantDocuments) => first?.documents[0]?.applicantId;

const KeptPapers = ({ applicant: { documentCategories }, tracked }: { applicant: ApplicantDocuments; tracked: Tracked }) => {
  const kept = documentCategories
    .map((category) => ({ ...category, documents: category.documents.filter((line) => filesOf(line).length > 0) }))
    .filter(({ documents }) => documents.length > 0);
  if (!kept.length) return <p>{table.empty}</p>;
  return kept.map(({ category, description, documents }) => (
    <FormSection key={category} heading={description}>
      {documents.map((line) => (
        <div key={line.checklistId} className={attachments.document}>
          <p>{line.description}</p>
          <Files label={line.description} files={filesOf(line)}>
            {({ id, name }) => <KeptFile name={name} onOpen={() => openFile(id, line, tracked)} />}
          </Files>
        </div>
      ))}
    </FormSection>
  ));
};

function ownerOf(applicant: ApplicantDocuments, { summary: { coApplicants = [] } }: Tracked): string {
  const id = ownerIdOf(applicant);
  const holder = coApplicants.find(({ applicantId }) => applicantId.value === id?.value);
  return holder ? holderName(holder) : (id?.displayValue ?? "");
}

/** One applicant's documents. All files that wait are sent at once; those that the bank didn't take stay to be sent again. */
const Papers = observer(({ applicants, vm }: { applicants: readonly ApplicantDocuments[]; vm: Documents }) => {
  const { chosen, owner } = vm;
  const { documentCategories } = applicants[Number(owner)]!;
  const [isMissing, setMissing] = useState(false);
  const size = [...chosen.values()].flat().reduce((sum, file) => sum + file.size, 0);

  const sendAll = async () => {
    const waiting = linesOf(applicants).flatMap((line) => (chosen.get(line.checklistId) ?? []).map((file) => ({ line, file })));
    if (!waiting.length) return setMissing(true);
    const ends = await Promise.allSettled(
      waiting.map(async ({ line, file }) => {
        await send(file, line, vm.tracked);
        const { checklistId } = line;
        runInAction(() => {
          chosen.set(
            checklistId,
            chosen.get(checklistId)!.filter((other) => other !== file),
          );
        });
      }),
    );
    await vm.renew();
    const failure = ends.find((end) => end.status === "rejected");
    if (failure) throw failure.reason;
  };

  return (
    <ValidationGroup>
      {documentCategories.map(({ category, description, documents }) => (
        <FormSection key={category} heading={description}>
          {documents.map((line) => (
            <Paper
              key={line.checklistId}
              line={line}
              vm={vm}
              room={documentsSize - size}
              files={chosen.get(line.checklistId) ?? []}
              onChoose={(files) => runInAction(() => chosen.set(line.checklistId, files))}
            />
          ))}
        </FormSection>
      ))}
      <Group>
        <CallButton onClick={sendAll} {...clickGuard}>
          {nls.uploadDocuments}
        </CallButton>
      </Group>
      {isMissing && (
        <InfoDialog title={nls.uploadDocuments} close={generic.common.ok} onClose={() => setMissing(false)}>
          {nls.noFile}
        </InfoDialog>
      )}
    </ValidationGroup>
  );
});

interface PaperProps {
  line: Line;
  vm: Documents;
  /** What may still be sent, in bytes. */
  room: number;
  files: File[];
  onChoose: (files: File[]) => void;
}

const Paper = observer(({ line, vm: { tracked, renew }, room, files, onChoose }: PaperProps) => {
  const remove = async ({ id }: { id: string }) => {
    await removeFile(id);
    await renew();
  };
  const kept = filesOf(line);
  return (
    <div {...markOf(isMandatory(line))}>
      <FileInput
        label={line.description}
        required={isMandatory(line)}
        types={documentTypes}
        room={Math.max(room, 0)}
        max={Infinity}
        held={kept.length}
        value={files}
        onChange={onChoose}
      />
      <Files label={line.description} files={kept} onDelete={tracked.settings.documents.deletable ? remove : undefined}>
        {({ id, name }) => <KeptFile name={name} onOpen={() => openFile(id, line, tracked)} />}
      </Files>
    </div>
  );
});
