import { device } from "@/base-models/device";
import { CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";

/** Offers two ways to send invoices: one by one or as a file. Neither is available on small screens. */
export default screen(
  () => ({}),
  () => (
    <>
      <PartyHeader text={nls.partyId} />
      <PageSection heading={nls.heading}>
        {device.small ? (
          <p role="status">{nls.desktopOnly}</p>
        ) : (
          <>
            <p>{nls.info}</p>
            <CardGrid>
              <ScreenCard title={nls.online} description={nls.onlineText} linkText={nls.createNewInvoice} to="multiple-invoice-creation" />
              <ScreenCard title={nls.bulk} description={nls.bulkText} linkText={nls.bulkFileUpload} to="file-upload" />
            </CardGrid>
          </>
        )}
      </PageSection>
    </>
  ),
  { heading: nls.header },
);
