import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../upload-file.texts";
import { UploadTemplate, uploadForm } from "../upload-form";

/** Sends the bank a file of payments, payees or billers. */
export default screen(({ dashboard }: ComponentParams) => {
  const form = uploadForm(dashboard);
  const { opened } = form;
  return Object.assign(form, {
    opened() {
      dashboard.headerName = nls.fileUpload.title;
      opened();
    },
  });
}, UploadTemplate);
