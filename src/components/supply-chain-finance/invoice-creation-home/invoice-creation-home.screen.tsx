import { device } from "@/base-models/device";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { isOffered } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";

/** The two ways to send invoices. Both need the width of a desk. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <PageSection heading={nls.heading}>
        {device.small ? (
          <p role="status">{nls.desktopOnly}</p>
        ) : (
          <>
            <p>{nls.info}</p>
            <CardGrid>
              <Card
                title={nls.online}
                description={nls.onlineText}
                linkText={nls.createNewInvoice}
                onClick={() => dashboard.loadComponent("multiple-invoice-creation")}
              />
              {isOffered("file-upload") && (
                <Card
                  title={nls.bulk}
                  description={nls.bulkText}
                  linkText={nls.bulkFileUpload}
                  onClick={() => dashboard.loadNamed("file-upload")}
                />
              )}
            </CardGrid>
          </>
        )}
      </PageSection>
    </>
  ),
  { heading: nls.header },
);
