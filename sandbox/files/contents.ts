import { type Content, contents, isOpenTo, keep, ownerOf } from "../data/contents";
import { isFileOfMail, isOnMail } from "../data/mails";
import { documentFiles, documentsSize, isDocumentFor, placeFor, release } from "../origination/data/documents";
import { discard, findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, type Call, get, post, remove } from "../server/resource";
import { recordOf } from "../server/shape";

interface Sent {
  file: File;
  moduleIdentifier?: string;
  documentChecklistId?: string;
}

const takes = recordOf<Sent>("file");

/** File types that some modules accept. One file can't be larger than all documents of an application may be together. */
const filesFor: Record<string, RegExp> = { ORIGINATION: documentFiles, TRADE_FINANCE: /\.(jpe?g|png|doc|pdf|txt|zip)$/i };

async function upload({ body, visit }: Pick<Call<never, Sent>, "body" | "visit">) {
  const { file, moduleIdentifier, documentChecklistId = "" } = body;
  const files = filesFor[moduleIdentifier ?? ""];
  if (files) {
    if (!files.test(file.name)) refuse("PERN_CNT_0001", "Files of this type can't be sent.");
    if (file.size > documentsSize) refuse("PERN_CNT_0002", "The file is larger than 5 MB.");
  }
  const bytes = Buffer.from(await file.arrayBuffer());
  const place = placeFor(visit, documentChecklistId, file.size);
  const kept = keep(ownerOf(visit), file.name, file.type, bytes);
  place?.(kept);
  return { contentDTOList: [pick(kept, "contentId", "documentId", "title")] };
}

/** Files that can be attached to a mail. */
const mailFiles = /\.(jpe?g|png|docx?|pdf|txt|zip|csv|xlsx?)$/i;
const mailFileSize = 5 * 1024 * 1024;

/**
 * Finds a file, or refuses if the caller can't read it. Only a mail's sender and recipients can read its files. An application's documents
 * are open to everyone who takes part in it.
 */
function findContent(id: string, visit: Call["visit"]): Content {
  const content = findOrRefuse(contents, id, "contentId");
  const open = isFileOfMail(id)
    ? !!visit.session!.user && isOnMail(visit.session!.user, id)
    : isOpenTo(content, visit) || isDocumentFor(id, visit);
  return open ? content : refuse("PERN_COM_0404", say`There is no record "${id}".`, 404);
}

export default by("visitor", [
  post("contents", takes, upload),
  post("contents?transactionType=IM", takes, (call) => {
    const { name, size } = call.body.file;
    if (!mailFiles.test(name)) refuse("PERN_CNT_0001", "Files of this type can't be sent.");
    if (size > mailFileSize) refuse("PERN_CNT_0002", "The file is larger than 5 MB.");
    return upload(call);
  }),
  get("contents/{id}", ({ id, query, visit }) => {
    const content = findContent(id, visit);
    if (!query.get("alt")) return { contentDTOList: [{ contentId: { value: id }, ...pick(content, "title", "content") }] };
    // Browsers save the file but never show it, because it may be a page with scripts.
    return new Response(Buffer.from(content.content, "base64"), {
      headers: {
        "Content-Type": content.mimeType || "application/octet-stream",
        "Content-Disposition": `attachment; filename*=UTF-8''${encodeURIComponent(content.title)}`,
        "X-Content-Type-Options": "nosniff",
      },
    });
  }),
  remove("contents/{id}", ({ id, visit }) => {
    if (isFileOfMail(id)) refuse("PERN_CNT_0003", "This file was sent with a mail.");
    if (findOrRefuse(contents, id, "contentId").owner !== ownerOf(visit))
      if (isDocumentFor(id, visit)) refuse("PERN_DOC_0004", "Only the person who sent a file can delete it.", 403);
      else refuse("PERN_COM_0404", say`There is no record "${id}".`, 404);
    release(id);
    discard(contents, id, "contentId");
  }),
]);
