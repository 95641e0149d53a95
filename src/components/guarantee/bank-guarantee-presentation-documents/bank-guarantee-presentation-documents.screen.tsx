import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { childScreen } from "@/framework/screen";
import { AttachDocuments } from "../../trade-finance/attach-documents";
import type { GuaranteeApplication } from "../application";
import { nls } from "../initiate-guarantee.texts";

/** The documents that are attached to the application. */
export default childScreen<GuaranteeApplication>(({ guarantee, attach }) => (
  <PageSection heading={nls.heading.attachments}>
    <AttachDocuments {...field(guarantee, "attachedDocuments")} onChange={attach} />
  </PageSection>
));
