/*
 * Shows the documents that were uploaded with an application for a facility, under the
 * application's own heading and with a text for an empty list. The buttons below lead back to the
 * list of applications.
 */
import { Button } from "@mantine/core";
import { documentsScreen } from "@/components/process-management/followed";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import { BackTo } from "../back-to";
import { nls } from "../facility-application.texts";
import { nls as documents } from "../upload-documents.texts";

function Ways() {
  const dashboard = useDashboard();
  // Cancel is handed to BackTo as its child, so both ways out stand together below the documents.
  return (
    <BackTo to="facility-application-listing">
      <Button variant="default" size="md" onClick={() => dashboard.switchModule()}>
        {generic.common.cancel}
      </Button>
    </BackTo>
  );
}

/** The documents of an application for a facility. */
export default documentsScreen(nls.componentHeader, { empty: documents.noDocumentUploaded, below: <Ways /> });
