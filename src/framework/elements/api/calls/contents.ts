import { omitEmpty } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import type { BankContent } from "@/records/contents";

interface Contents {
  contentDTOList?: BankContent[];
}

type Detail =
  "documentChecklistId" | "documentTypeId" | "documentCategoryId" | "documentNatureType" | "isShared" | "ownerId" | "transactionType";

/** What a file belongs to: the bank keeps some kinds of files by other rules. */
interface Purpose {
  /** "IM" for mails. */
  transactionType?: string;
  /** Whose file is read, where it belongs to somebody by number. */
  ownerId?: string;
  /** With which application it came. */
  applicationId?: string;
  /** What the file belongs to, such as "BILLER". */
  moduleIdentifier?: string;
  /** What else the bank wants to know of the file, such as the document that it is. It stands in the form in this order. */
  fields?: Readonly<Partial<Record<Detail, string>>>;
  /** The caller says beside the file what is wrong with it. */
  silent?: boolean;
  /** Finds a file whose answer was lost, where the bank keeps it without a record that names it. */
  lookUp?(): Promise<BankContent | undefined>;
}

const purposeQuery = ({ transactionType, ownerId, applicationId }: Purpose) => omitEmpty({ ownerId, applicationId, transactionType });

let latest: Promise<unknown> = Promise.resolve();

/** Sends a file to the bank and gives the record under which it is kept. Several go one after the other: two at once would pass for a repetition. */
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
    repeatable: true, // a file counts only once a record names it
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

/** The record of a file that has arrived at the bank by `uploadOnce`. */
export const uploadedRecord = (file: File): BankContent | undefined => records.get(file);

/** The record of a file that may be at the bank already. After a failure the next try sends it anew. */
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

/** A file as the bank keeps it. */
export async function fetchContent(
  id: string,
  how?: { showMessage?: boolean; headers?: { "Content-Id": string } },
): Promise<BankContent | undefined> {
  const [found]: BankContent[] = await fetchList("contentDTOList", { url: "contents/{id}", ...how }, { id });
  return found;
}

/** A file that the bank has, as if it had been chosen here. It isn't sent again. */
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

/** Takes away a file that no record names any more. One that stays behind does no harm: nobody is told. */
export const dropContent = (contentId: string): Promise<unknown> =>
  baseService.remove({ url: "contents/{contentId}", showMessage: false }, { contentId }).catch(() => {});

/** Takes back a file that was sent, if it was. */
export async function withdrawFile(file: File, purpose?: Purpose): Promise<void> {
  const content = await uploads.get(file)?.catch(() => undefined);
  uploads.delete(file);
  records.delete(file);
  if (content) await removeContent(content.contentId.value, purpose);
}

/** Has the browser save a file. */
export const downloadContent = (contentId: string, purpose: Purpose = {}): Promise<void> =>
  baseService.downloadFile({ url: "contents/{contentId}?alt=media", query: purposeQuery(purpose) }, { contentId });

const addressOf = (content: string) => `data:image/gif;base64,${content}`;

export async function fetchPicture(id: string): Promise<string | undefined> {
  const found = await fetchContent(id);
  return found?.content && addressOf(found.content);
}

/**
 * Several pictures at once: the addresses by which they are shown, by their keys. One that can't be had is left out. A place without a key
 * asks for none.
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
