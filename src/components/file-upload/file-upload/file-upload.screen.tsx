import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../upload-file.texts";
import { UploadTemplate, uploadForm } from "../upload-form";

/** Sends the bank a file of payments, payees or billers. */
export default screen(({ dashboard }: ComponentParams) => uploadForm(dashboard), UploadTemplate, { heading: nls.fileUpload.title });
