import { Button } from "@mantine/core";
import { IconPhone } from "@tabler/icons-react";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screenOf } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls as generic } from "@/resources/nls/origination-generic";
import { nls as call } from "../call.texts";
import { nls as product } from "../card-product-info.texts";
import { type Journey, waysOut } from "../journey-model";
import { logIn } from "../leave";
import { nls } from "./texts";

/** What an application will ask for, before anything is entered. */
export default screenOf<Journey>((journey) => (
  <FormPage submit={nls.start} onSubmit={journey.next} onCancel={waysOut(journey).onCancel}>
    {!(journey.application.userId || journey.application.submissionId) && (
      <PageSection
        heading={product.existingCustomer}
        aside={
          <Button variant="default" onClick={logIn}>
            {generic.common.login}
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
      <ol>
        {journey.milestones.slice(1).map(({ key, heading }) => (
          <li key={key}>{heading}</li>
        ))}
      </ol>
      <p>{nls.saved}</p>
    </PageSection>
  </FormPage>
));
