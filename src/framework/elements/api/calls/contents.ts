import { omitEmpty } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import type { BankContent } from "@/records/contents";

interface Contents {
  contentDTOList?: BankContent[];
}

type Detail =
  "documentChecklistId" | "documentTypeId" | "documentCategoryId" | "documentNatureType" | "isShared" | "ownerId" | "transactionType";

/** Says what a file is for, as the bank stores some kinds of files by other rules. */
interface Purpose {
  /** "IM" for mails. */
  transactionType?: string;
  /** The number of the file's owner, if the bank needs it to find the file. */
  ownerId?: string;
  /** The application with which the file was sent. */
  applicationId?: string;
  /** The kind of record that the file belongs to, such as "BILLER". */
  moduleIdentifier?: string;
  /** Further data about the file, such as the type of document. The form contains it in this order. */
  fields?: Readonly<Partial<Record<Detail, string>>>;
  /** True if the caller itself shows errors, next to the file. */
  silent?: boolean;
  /** Finds a file after the response to its upload was lost, if the bank stores it without another record that names it. */
  lookUp?(): Promise<BankContent | undefined>;
}

const purposeQuery = ({ transactionType, ownerId, applicationId }: Purpose) => omitEmpty({ ownerId, applicationId, transactionType });

let latest: Promise<unknown> = Promise.resolve();

/**
 * Uploads a file and returns the bank's record of it. Several files are sent one after the other, as two at once would look like a
 * repetition.
 */
export function upload(file: File, purpose?: Purpose): Promise<BankContent> {
  const content = latest.then(() => send(file, purpose));
  latest = content.catch(() => {});
  return content;
}

async function send(file: File, purpose: Purpose = {}): Promise<BankContent> {
  const { fields, moduleIdentifier, lookUp } = purpose;
  const answer: Contents = await baseService.uploadFile({
    url: "contents",
    query: purposeQuery(purpose),
    form: { file, ...omitEmpty({ ...fields, moduleIdentifier }) },
    selfLoader: true,
    showMessage: !purpose.silent,
    repeatable: true, // a file has no effect until a record names it
    saysResult: "contentDTOList.0.contentId.value",
    async findOutcome() {
      const found = await lookUp?.();
      return found && { contentDTOList: [found] };
    },
  });
  return answer.contentDTOList![0]!;
}

const uploads = new WeakMap<File, Promise<BankContent>>();
const records = new WeakMap<File, BankContent>();

/** Returns the record of a file that `uploadOnce` has uploaded. Undefined for other files. */
export const uploadedRecord = (file: File): BankContent | undefined => records.get(file);

/** Uploads a file unless that has already been done, and returns its record. After a failure, the next call uploads it again. */
export function uploadOnce(file: File, purpose?: Purpose): Promise<BankContent> {
  const earlier = uploads.get(file);
  if (earlier) return earlier;
  const content = upload(file, purpose);
  uploads.set(file, content);
  content.then(
    (record) => records.set(file, record),
    () => uploads.delete(file),
  );
  return content;
}

/** Reads a file that is stored at the bank. */
export async function fetchContent(
  id: string,
  how?: { showMessage?: boolean; headers?: { "Content-Id": string } },
): Promise<BankContent | undefined> {
  const [found]: BankContent[] = await fetchList("contentDTOList", { url: "contents/{id}", ...how }, { id });
  return found;
}

/** Returns a file that is stored at the bank, as if the user had chosen it here. It isn't uploaded again. */
export async function readFile(id: string): Promise<File> {
  const record = await fetchContent(id);
  const bytes = Uint8Array.from(atob(record!.content ?? ""), (letter) => letter.charCodeAt(0));
  const file = new File([bytes], record!.title);
  uploads.set(file, Promise.resolve(record!));
  records.set(file, record!);
  return file;
}

export const removeContent = (contentId: string, purpose: Purpose = {}): Promise<unknown> =>
  baseService.remove({ url: "contents/{contentId}", query: purposeQuery(purpose) }, { contentId });

/** Deletes a file that no record names any more. A failure isn't reported, as the file does no harm. */
export const dropContent = (contentId: string): Promise<unknown> =>
  baseService.remove({ url: "contents/{contentId}", showMessage: false }, { contentId }).catch(() => {});

/** Deletes a file from the bank, if it was uploaded. */
export async function withdrawFile(file: File, purpose?: Purpose): Promise<void> {
  const content = await uploads.get(file)?.catch(() => undefined);
  uploads.delete(file);
  records.delete(file);
  if (content) await removeContent(content.contentId.value, purpose);
}

/** Lets the browser save a file. */
export const downloadContent = (contentId: string, purpose: Purpose = {}): Promise<void> =>
  baseService.downloadFile({ url: "contents/{contentId}?alt=media", query: purposeQuery(purpose) }, { contentId });

const addressOf = (content: string) => `data:image/gif;base64,${content}`;

export async function fetchPicture(id: string): Promise<string | undefined> {
  const found = await fetchContent(id);
  return found?.content && addressOf(found.content);
}

/**
 * Reads several pictures in one request. Returns the addresses for showing them, by their IDs. Pictures that can't be read, and empty IDs,
 * are left out.
 */
export async function fetchPictures(ids: readonly (string | null | undefined)[]): Promise<ReadonlyMap<string, string>> {
  const wanted = ids.flatMap((id, position) => (id ? [{ id, position }] : []));
  if (!wanted.length) return new Map();
  const { parts } = await batchCalls(
    () => wanted.map(({ id, position }) => fetchContent(id, { headers: { "Content-Id": `${position + 1}` } })),
    { showMessage: false, selfLoader: true },
  );
  const found = parts.flatMap(({ answer }) => answer ?? []);
  return new Map(found.map(({ contentId, content = "" }) => [contentId.value, addressOf(content)]));
}
