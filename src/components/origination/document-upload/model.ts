import { runInAction } from "mobx";
import { format, withLabel } from "@/base-models/formatters";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import { downloadContent, dropContent, upload } from "@/framework/elements/api/calls/contents";
import { MB } from "@/framework/elements/api/fields/file-input";
import type { Applicant, DocumentRecord, DocumentType } from "@/records/applications";
import { nls as generic } from "@/resources/nls/origination-generic";
import { coApplicant } from "../application";
import type { StepContext } from "../step";

/** What may go with an application, for each file and for all of them. */
export const documentTypes = ["jpeg", "jpg", "png", "doc", "docx"];
export const documentsSize = 5 * MB;

/** A file that stands for a document. */
export interface Attached {
  name: string;
  remarks: string;
  /** Until it is at the bank. */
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

/** Who brings documents here: whoever began the application for all, the others for themselves. */
function owners({ application }: StepContext): readonly Applicant[] {
  const own = coApplicant(application);
  return own ? [own] : application.applicants;
}

const fetchSent = (place: Pick<StepContext, "submissionId">): Promise<DocumentRecord[]> =>
  fetchOnlyList({ url: "submissions/{submissionId}/documents", optional: 404 }, place);

/** What the bank wants to see of the applicants, with what it has got. */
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

/** Says whose documents they are, where several bring them. Whoever has just joined gives his name only after the checklists were read. */
export function papersHeading({ applicantId, description }: Omit<Categories[number], "types">, about: StepContext): string {
  const owner = owners(about).length > 1 && owners(about).find((one) => one.applicantId === applicantId);
  return owner ? withLabel(format(generic.common.name, owner), description) : description;
}

/** What the bank wants to see now, with the files that were chosen for it before and aren't at the bank yet. */
export const withUnsent = (now: Categories, before: Categories): Categories =>
  now.map((one) => {
    const same = before.find(({ applicantId, category }) => applicantId === one.applicantId && category === one.category);
    const unsent = (type: string) => same?.types.find((asked) => asked.type === type)?.attached.filter(({ file }) => file) ?? [];
    return { ...one, types: one.types.map((asked) => ({ ...asked, attached: [...asked.attached, ...unsent(asked.type)] })) };
  });

const link = "submissions/{submissionId}/documents/{contentId}";

/** Sends a file for a line of an applicant's checklist, and says which document it is. One that the application can't have doesn't stay at the bank. */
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
    // The next try has a file of its own.
    await baseService.add({ url: link, body, findOutcome, repeatable: true }, { submissionId, contentId });
  } catch (error) {
    await dropContent(contentId);
    throw error;
  }
  runInAction(() => Object.assign(attached, { contentId, file: null }));
}

/** Sends what isn't at the bank yet. What failed stays to be sent again. */
export async function saveDocuments({ categories }: ApplicationDocuments, about: StepContext): Promise<void> {
  const sending = categories.flatMap(({ category, types }) =>
    types.flatMap((asked) => asked.attached.filter(({ file }) => file).map((attached) => send(attached, asked, category, about))),
  );
  const failure = (await Promise.allSettled(sending)).find((end) => end.status === "rejected");
  if (failure) throw failure.reason;
}

/** First from the application, so that nothing there leads to a file that is gone. */
export async function removeDocument(contentId: string, { submissionId }: StepContext): Promise<void> {
  await baseService.remove({ url: link }, { submissionId, contentId });
  await dropContent(contentId);
}

/** An application's files belong to whoever began it. */
export const download = (contentId: string, { application }: StepContext): Promise<void> =>
  downloadContent(contentId, { transactionType: "OR", ownerId: application.applicants[0]!.applicantId });
