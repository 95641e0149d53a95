import { nls } from "@/components/file-upload/upload-file.texts";
import { UploadTemplate, uploadForm } from "@/components/file-upload/upload-form";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";

/** Sends a file straight from the dashboard. */
export default screen(
  ({ dashboard }: ComponentParams) => uploadForm(dashboard),
  (vm) => <PageSection heading={nls.fileUpload.title}>{UploadTemplate(vm)}</PageSection>,
);
