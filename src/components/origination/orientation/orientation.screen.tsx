import { Button } from "@mantine/core";
import { IconPhone } from "@tabler/icons-react";
import { device } from "@/base-models/device";
import { format, joinTexts } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { childScreen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as call } from "../call.texts";
import { nls as product } from "../card-product-info.texts";
import { type Journey, waysOut } from "../journey-model";
import { logIn } from "../leave";
import { nls } from "./texts";

/** Returns what applicants should know before they start, such as the documents to have ready. */
function toKnow({ application: { userId, productClassName }, pages }: Journey): string[] {
  const isLent = ["LOANS", "CREDIT_CARD"].includes(productClassName);
  const papers = joinTexts([!userId && nls.identity, isLent && nls.income]);
  const uploads = pages.some(({ id }) => id === "document-upload");
  return [
    papers && uploads && format(nls.papers, { papers }),
    userId ? nls.known : nls.registers,
    nls.saved,
    // If no stage asks for documents, the bank asks for them before it lends money.
    isLent && !uploads && format(nls.papersLater, { papers }),
  ].filter((text) => !!text) as string[];
}

/** The first page of an application, which explains what it will ask for. */
export default childScreen<Journey>((journey) => (
  <FormPage sendsNothing submit={nls.start} onSubmit={journey.next} onCancel={waysOut(journey).onCancel}>
    {!(journey.application.userId || journey.application.submissionId) && (
      <PageSection
        heading={product.existingCustomer}
        aside={
          <Button variant="default" onClick={logIn}>
            {origination.common.login}
          </Button>
        }
      >
        {null}
      </PageSection>
    )}
    <PageSection
      heading={nls.ahead}
      aside={
        <Button component="a" href={bank.helpDeskLink} title={call.callmeTitle} variant="subtle" leftSection={<IconPhone size={18} />}>
          {call.callme}
        </Button>
      }
    >
      {/* Larger screens show the steps next to the page. */}
      {!device.large && (
        <ol start={2}>
          {journey.milestones.slice(1).map(({ key, heading }) => (
            <li key={key}>{heading}</li>
          ))}
        </ol>
      )}
      <ul>
        {toKnow(journey).map((text) => (
          <li key={text}>{text}</li>
        ))}
      </ul>
    </PageSection>
  </FormPage>
));
