/*
 * Lets applicants send the documents that the bank asks for, open the files that it has, and
 * delete them if the settings allow it. The view model reads the checklist, `begin` selects an
 * applicant, and `owner` determines whose documents are shown. `Papers` collects files in
 * `chosen`, which belongs to the view model and so outlasts a switch to another applicant, and
 * sends them together. After sending or deleting, `renew` reads everything again. Once the
 * application is completed and nothing mandatory is missing, `KeptPapers` shows the files without
 * a way to change them.
 */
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
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as statuses } from "@/resources/nls/submission-status";
import { nls as table } from "@/resources/nls/table";
import { Return } from "../follow-up";
import { holderName } from "../holder-name";
import type { Tracked } from "../tracked";
import { type ApplicantDocuments, fetchChecklist, filesOf, type Line, linesOf, openFile, removeFile, send } from "./model";

interface Params {
  /** True if the list is shown as a part of the application's page. */
  isSection?: boolean;
}

const applicationDocuments = ({ params: { isSection }, rootModel: tracked, dashboard }: ComponentParams<Params, Tracked>) => {
  // The callbacks in this object refer to `vm`, which has no value until `viewModel` returns. They
  // may therefore run only after that, as when a checklist has arrived.
  const vm = viewModel({
    tracked,
    isSection,
    checklist: reading(
      () => fetchChecklist(tracked),
      (applicants) => vm.begin(applicants),
    ),
    /** Index of the applicant whose documents are shown, as a string. */
    owner: "",
    /**
     * Selects the applicant who is shown first: the user or, if only others still have to send documents, the first of them. An earlier
     * choice stays.
     */
    begin(applicants: readonly ApplicantDocuments[]) {
      // `own` is undefined if none of the documents belong to the user.
      const own = applicants.find((applicant) => ownerIdOf(applicant)?.value === tracked.ownId);
      // If the user is at index 1 and lacks nothing while the applicant at 2 does, 2 is selected.
      // If nobody lacks anything, it's the user again.
      const first = own && isLacking(own) ? own : (applicants.find(isLacking) ?? own);
      // The index has to be a string here: "0" is truthy, so `||=` keeps a choice of the first
      // applicant, whereas the number 0 would be overwritten at each read. If nobody was found,
      // the first applicant is shown.
      this.owner ||= `${first ? applicants.indexOf(first) : 0}`;
    },
    /**
     * Files that were chosen but not sent yet, by their document's ID in the checklist. Includes the files of applicants who aren't shown
     * now.
     */
    chosen: observable.map<string, File[]>({}, { deep: false }),
    // A section leaves the header alone, since it belongs to the page around it.
    opened() {
      if (!isSection) dashboard.headerName = nls.documents;
    },
    /** Reads the documents and the application again, as the bank may now be waiting for something else. */
    async renew() {
      // The reads run one after the other. If the first is rejected, the application isn't read
      // again.
      await this.checklist.read();
      await tracked.renew();
    },
  });
  return vm;
};

type Documents = ReturnType<typeof applicationDocuments>;

/** The documents that the bank needs from the applicants, and the files that it has. */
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

/** True if the application is completed and no document is missing. The documents can then no longer be changed. */
const isClosed = (applicants: readonly ApplicantDocuments[], { progress }: Tracked): boolean =>
  progress === 100 && !applicants.some(isLacking);

/** True if the applicant still has to send mandatory documents. */
const isLacking = (applicant: ApplicantDocuments): boolean =>
  linesOf([applicant]).some((line) => isMandatory(line) && !filesOf(line).length);

/**
 * The checklist names its owner only on the documents, so the first document of the first category
 * stands for all of the applicant's. Without one, the result is `undefined`.
 */
const ownerIdOf = ({ documentCategories: [first] }: ApplicantDocuments) => first?.documents[0]?.applicantId;

const KeptPapers = ({ applicant: { documentCategories }, tracked }: { applicant: ApplicantDocuments; tracked: Tracked }) => {
  // Drops documents without files first, then the categories that this leaves empty. Each category
  // is copied, so the checklist itself keeps its documents.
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

/**
 * Prefers the name from the application's summary. If the applicant isn't listed there, the ID's
 * display value is used, and an empty text if there is no ID either.
 */
function ownerOf(applicant: ApplicantDocuments, { summary: { coApplicants = [] } }: Tracked): string {
  const id = ownerIdOf(applicant);
  const holder = coApplicants.find(({ applicantId }) => applicantId.value === id?.value);
  return holder ? holderName(holder) : (id?.displayValue ?? "");
}

/**
 * One applicant's documents. The button sends the chosen files of all applicants. Files that couldn't be sent stay chosen, to be sent
 * again.
 */
const Papers = observer(({ applicants, vm }: { applicants: readonly ApplicantDocuments[]; vm: Documents }) => {
  const { chosen, owner } = vm;
  // `owner` has to be the index of an existing applicant. `begin` sets it from the same list, and
  // the select offers only indexes of that list.
  const { documentCategories } = applicants[Number(owner)]!;
  const [isMissing, setMissing] = useState(false);
  // Counts the files of all applicants, because they share one limit. With a limit of 10 MB, 3 MB
  // chosen for one applicant and 2 MB for another leave 5 MB for whoever is shown.
  const size = [...chosen.values()].flat().reduce((sum, file) => sum + file.size, 0);

  const sendAll = async () => {
    // Goes through the checklist rather than through `chosen`, because sending needs the document
    // as well as the file. A document with two files gives two pairs.
    const waiting = linesOf(applicants).flatMap((line) => (chosen.get(line.checklistId) ?? []).map((file) => ({ line, file })));
    if (!waiting.length) return setMissing(true);
    // The files are sent at the same time. Unlike `Promise.all`, this waits for every end, so one
    // failure doesn't cut the others short.
    const ends = await Promise.allSettled(
      waiting.map(async ({ line, file }) => {
        // If this fails, the lines below are skipped and the file stays chosen.
        await send(file, line, vm.tracked);
        const { checklistId } = line;
        // Code after an `await` no longer belongs to the action that started it, so the change
        // needs an action of its own.
        runInAction(() => {
          // Reads the current list instead of the one from the start, because other files of the
          // same document may have been removed meanwhile: [a, b] becomes [b] and then []. A new
          // array is set because the map is shallow and wouldn't notice a change within the old
          // one.
          chosen.set(
            checklistId,
            chosen.get(checklistId)!.filter((other) => other !== file),
          );
        });
      }),
    );
    // Comes before the failure is thrown, so that the files that did arrive are shown even if
    // others failed.
    await vm.renew();
    // Only one failure is passed on: the first in the order of the files, not in time.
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
        <InfoDialog title={nls.uploadDocuments} close={origination.common.ok} onClose={() => setMissing(false)}>
          {nls.noFile}
        </InfoDialog>
      )}
    </ValidationGroup>
  );
});

/**
 * `files` are those chosen but not sent yet; the ones that the bank has come from `line`.
 */
interface PaperProps {
  line: Line;
  vm: Documents;
  /** How much can still be sent, in bytes. */
  room: number;
  files: File[];
  onChoose: (files: File[]) => void;
}

/**
 * `renew` is called apart from its model, so it relies on `viewModel` to bind `this`. The room can
 * turn negative if the chosen files exceed the limit: with 12 MB of 10 MB it's -2 MB, which is
 * passed on as 0.
 */
const Paper = observer(({ line, vm: { tracked, renew }, room, files, onChoose }: PaperProps) => {
  // Waits for the removal before reading again, as the new checklist could otherwise still contain
  // the file. If the removal is rejected, nothing is read.
  const remove = async ({ id }: { id: string }) => {
    await removeFile(id);
    await renew();
  };
  // Passed to the input as a count, apart from the chosen files, and listed below it.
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
