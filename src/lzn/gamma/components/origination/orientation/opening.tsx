/*
 * Builds the page that comes before an application. `opening` receives a question and a function
 * that picks the texts for a product type, and returns a screen in which `Topics` lays out these
 * texts and `Privacy` opens a panel on request. Submitting the page moves the journey on, and new
 * visitors are also offered a login.
 */
import { Anchor, Button } from "@mantine/core";
import { useState } from "react";
import { type Journey, waysOut } from "@/components/origination/journey-model";
import { logIn } from "@/components/origination/leave";
import { FloatingPanel } from "@/framework/elements/api/display/floating-panel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { childScreen } from "@/framework/screen";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls } from "./texts";

/** An introduction, and headings with their points. A point has the key of its heading and a number, e.g. `eligibility1`. */
type Points = { lead: string } & Record<string, string>;

/**
 * A heading's key must not end in a digit, or it would be taken for a point and not be shown as a
 * heading.
 */
const isPoint = (key: string) => /\d$/.test(key);

/**
 * Points find their heading by dropping the number: `eligibility1` belongs to `eligibility`. A
 * point whose heading is missing isn't shown at all. Both appear in the order of the entries,
 * whatever their numbers are.
 */
const Topics = ({ of: { lead, ...texts } }: { of: Points }) => (
  <>
    <p>{lead}</p>
    {Object.entries(texts).map(
      ([key, heading]) =>
        !isPoint(key) && (
          <PageSection key={key} heading={heading}>
            <ul>
              {Object.entries(texts)
                .filter(([point]) => isPoint(point) && point.replace(/\d+$/, "") === key)
                .map(([point, text]) => (
                  <li key={point}>{text}</li>
                ))}
            </ul>
          </PageSection>
        ),
    )}
  </>
);

function Privacy() {
  const [isOpen, setOpen] = useState(false);
  return (
    <p>
      {nls.privacy}{" "}
      <Anchor component="button" type="button" onClick={() => setOpen(true)}>
        {nls.privacyAndSecurityClick}
      </Anchor>
      {isOpen && (
        <FloatingPanel title={nls.privacyTitle} onClose={() => setOpen(false)}>
          <p>{nls.privacyText}</p>
          <p>{nls.patriotAct}</p>
          <h3>{nls.whatThisMeans}</h3>
          <p>{nls.whatThisMeansText}</p>
        </FloatingPanel>
      )}
    </p>
  );
}

interface Opening {
  /** Asks visitors whether they are customers. */
  question: string;
  /**
   * Called on each render with the product type of the current application.
   */
  points: (productType: string) => Points;
}

/** Creates the page before an application, which explains who can apply and what is needed. */
export const opening = ({ question, points }: Opening) =>
  childScreen<Journey>((journey) => {
    const { userId, submissionId, productType } = journey.application;
    // Either ID is enough to count as known, so someone who resumes an application without being a
    // user isn't greeted as a new guest.
    const isNewVisitor = !(userId || submissionId);
    return (
      <FormPage
        submit={isNewVisitor ? nls.continueAsGuest : nls.startApplication}
        onSubmit={journey.next}
        onCancel={waysOut(journey).onCancel}
      >
        {isNewVisitor && (
          <PageSection
            heading={question}
            caption={nls.alreadyACustomerText}
            aside={
              <Button variant="default" onClick={logIn}>
                {origination.common.login}
              </Button>
            }
          >
            {null}
          </PageSection>
        )}
        <Topics of={points(productType)} />
        <Privacy />
      </FormPage>
    );
  });
