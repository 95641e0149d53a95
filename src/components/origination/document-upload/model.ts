import { runInAction } from "mobx";
import { format, withLabel } from "@/base-models/formatters";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import { downloadContent, dropContent, upload } from "@/framework/elements/api/calls/contents";
import { MB } from "@/framework/elements/api/fields/file-input";
import type { Applicant, DocumentRecord, DocumentType } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { coApplicant } from "../application";
import type { StepContext } from "../step";

/** The allowed file types, and the maximum size of all files together, in bytes. */
export const documentTypes = ["jpeg", "jpg", "png", "doc", "docx"];
export const documentsSize = 5 * MB;

/** A file that is attached for a document. */
export interface Attached {
  name: string;
  remarks: string;
  /** Null once the file is at the bank. */
  file: File | null;
  contentId: string;
}

export interface ApplicationDocuments {
  categories: { applicantId: string; category: string; description: string; types: (DocumentType & { attached: Attached[] })[] }[];
}

export type AskedDocument = ApplicationDocuments["categories"][number]["types"][number];

export const isMandatory = ({ documentNature = "MANDATORY", spared }: Pick<DocumentType, "documentNature" | "spared">): boolean =>
  documentNature === "MANDATORY" && !spared;

interface AskedCategory {
  category: string;
  description: string;
  type: DocumentType[];
}

/** Returns the applicants whose documents are uploaded here: all of them for the primary applicant, only themselves for a co-applicant. */
function owners({ application }: StepContext): readonly Applicant[] {
  const own = coApplicant(application);
  return own ? [own] : application.applicants;
}

const fetchSent = (place: Pick<StepContext, "submissionId">): Promise<DocumentRecord[]> =>
  fetchOnlyList({ url: "submissions/{submissionId}/documents", optional: 404 }, place);

/** Reads which documents the bank asks for, and which files it already has. */
export async function fetchDocuments(about: StepContext): Promise<ApplicationDocuments> {
  const { submissionId, application } = about;
  const [first] = application.applicants;
  const lists = owners(about).map(async (applicant) => {
    const { applicantId } = applicant;
    const url = "submissions/{submissionId}/applicants/{applicantId}/documentChecklist";
    const categories: AskedCategory[] = await fetchList(
      "documentCategories",
      { url, optional: 404, lists: ["type"] },
      { submissionId, applicantId },
    );
    return categories.map((category) => ({ ...category, applicant }));
  });
  const [documents, ...categories] = await Promise.all([fetchSent(about), ...lists]);
  return {
    categories: categories.flat().map(({ applicant, category, description, type: types }) => ({
      applicantId: applicant.applicantId,
      category,
      description,
      types: types.map((asked) => ({
        ...asked,
        spared: lists.length > 1 && applicant !== first && !!applicant.partyId,
        attached: documents
          .filter(({ applicantId = first!.applicantId }) => applicantId === applicant.applicantId)
          .filter(({ categoryId, documentType }) => categoryId === category && documentType === asked.type)
          .map(({ contentId, documentName, remarks = "" }) => ({ name: documentName, remarks, file: null, contentId: contentId.value })),
      })),
    })),
  };
}

type Categories = ApplicationDocuments["categories"];

/**
 * Returns the heading of a document category. If several applicants upload documents, it contains the owner's name, which may only be
 * entered after the documents were read.
 */
export function papersHeading({ applicantId, description }: Omit<Categories[number], "types">, about: StepContext): string {
  const owner = owners(about).length > 1 && owners(about).find((one) => one.applicantId === applicantId);
  return owner ? withLabel(format(origination.common.name, owner), description) : description;
}

/** Returns the documents that the bank asks for now, with the files that were already chosen for them, but not sent yet. */
export const withUnsent = (now: Categories, before: Categories): Categories =>
  now.map((one) => {
    const same = before.find(({ applicantId, category }) => applicantId === one.applicantId && category === one.category);
    const unsent = (type: string) => same?.types.find((asked) => asked.type === type)?.attached.filter(({ file }) => file) ?? [];
    return { ...one, types: one.types.map((asked) => ({ ...asked, attached: [...asked.attached, ...unsent(asked.type)] })) };
  });

const link = "submissions/{submissionId}/documents/{contentId}";

/** Uploads a file for a document on the applicant's checklist, and adds it to the application. If that fails, the file is deleted again. */
async function send(attached: Attached, asked: DocumentType, categoryId: string, { submissionId }: StepContext): Promise<void> {
  const { name: documentName, remarks: remark, file } = attached;
  const { type: documentType, checklistId, docCategoryId, documentNature } = asked;
  const content = await upload(file!, {
    fields: {
      documentChecklistId: checklistId,
      documentTypeId: checklistId,
      documentCategoryId: docCategoryId,
      documentNatureType: documentNature,
      transactionType: "OR",
    },
    moduleIdentifier: "ORIGINATION",
  });
  const contentId = content.contentId.value;
  try {
    const body = { contentId, categoryId, documentType, documentName, remark };
    const findOutcome = async () =>
      (await fetchSent({ submissionId })).some((sent) => sent.contentId.value === contentId)
        ? { status: { result: "SUCCESSFUL" } }
        : undefined;
    // Repeatable, as each try uploads a file of its own.
    await baseService.add({ url: link, body, findOutcome, repeatable: true }, { submissionId, contentId });
  } catch (error) {
    await dropContent(contentId);
    throw error;
  }
  runInAction(() => Object.assign(attached, { contentId, file: null }));
}

/** Sends the files that aren't at the bank yet. Those that fail are kept, and can be sent again. */
export async function saveDocuments({ categories }: ApplicationDocuments, about: StepContext): Promise<void> {
  const sending = categories.flatMap(({ category, types }) =>
    types.flatMap((asked) => asked.attached.filter(({ file }) => file).map((attached) => send(attached, asked, category, about))),
  );
  const failure = (await Promise.allSettled(sending)).find((end) => end.status === "rejected");
  if (failure) throw failure.reason;
}

/** Removes a file from the application, and then deletes it. In the reverse order, the application could refer to a missing file. */
export async function removeDocument(contentId: string, { submissionId }: StepContext): Promise<void> {
  await baseService.remove({ url: link }, { submissionId, contentId });
  await dropContent(contentId);
}

/** Downloads a file. All files of an application belong to the primary applicant. */
export const download = (contentId: string, { application }: StepContext): Promise<void> =>
  downloadContent(contentId, { transactionType: "OR", ownerId: application.applicants[0]!.applicantId });
