/*
 * Keeps uploaded files in memory as Base64 text and returns them by their number, as a record or
 * as the file itself. Upload, download and removal share one list.
 */
import { digits } from "./server/digits";
import { file } from "./server/document";
import { discard, one } from "./server/records";
import { by, get, post, remove } from "./server/resource";
import { recordOf } from "./server/shape";
import { stored } from "./server/state";

interface Content {
  contentId: { value: string; displayValue: string };
  documentId: { value: string; displayValue: string };
  title: string;
  mimeType: string;
  /** In Base64. */
  content: string;
}

/** Uploaded files and images. */
const contents = stored((): Content[] => []);

export default by("visitor", [
  post("contents", recordOf<{ file: File }>("file"), async ({ body }) => {
    // One number serves as both content and document identifier; later lookups go by `contentId`.
    const id = digits(10);
    const content: Content = {
      contentId: { value: id, displayValue: id },
      documentId: { value: id, displayValue: id },
      title: body.file.name,
      mimeType: body.file.type,
      content: Buffer.from(await body.file.arrayBuffer()).toString("base64"),
    };
    contents.push(content);
    // The reply describes the upload without its data, while the stored record keeps it.
    return { contentDTOList: [{ ...content, content: undefined }] };
  }),
  get("contents/{id}", ({ id, query }) => {
    const found = one(contents, id, "contentId");
    // Any non-empty `alt` gives the decoded file.
    return query.get("alt") ? file(found.title, found.mimeType, Buffer.from(found.content, "base64")) : { contentDTOList: [found] };
  }),
  remove("contents/{id}", ({ id }) => void discard(contents, id, "contentId")),
]);
