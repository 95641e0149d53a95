import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../upload-file.texts";
import { UploadTemplate, uploadForm } from "../upload-form";

/** Uploads a file, e.g. with payments, payees or billers. */
export default screen(({ dashboard }: ComponentParams) => uploadForm(dashboard), UploadTemplate, { heading: nls.fileUpload.title });
