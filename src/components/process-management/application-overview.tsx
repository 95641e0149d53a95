/*
 * Draws the head of an application's status page: a banner with the outcome, a few rows of key
 * data and a card for each link. It keeps no state and reads nothing, so the caller supplies the
 * wording and the handlers. Only the status "COMPLETED" makes the banner "done"; any other status
 * shows it as pending. The reference is the one from the mid office if there is one, and otherwise
 * refId.
 */
import { joinTexts } from "@/base-models/formatters";
import { Card } from "@/framework/elements/api/display/card";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { optionsOf } from "@/framework/elements/api/display/options";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import type { Followed } from "./followed";
import { nls } from "./loan-application-listing.texts";

/**
 * The title also serves as the React key of the card, so the titles in one list must differ.
 */
interface Way {
  title: string;
  text: string;
  onOpen: () => unknown;
}

interface Props {
  application: Followed["application"];
  /**
   * The headline of the banner. It should fit the status, as the banner takes only its outcome
   * from there.
   */
  title: string;
  /** Texts that say what was applied for, and when. */
  about: readonly (string | false | undefined)[];
  /**
   * Label and name of the applicant. The name may be undefined while the caller is still looking
   * it up.
   */
  party: { label: string; name: string | undefined };
  /** Links to the parts of the application. */
  ways: readonly Way[];
}

/** Shows the status of a submitted application, with links to its contents and documents. */
export const ApplicationOverview = ({ application: { status, midOfficeRefNo, refId }, title, about, party, ways }: Props) => (
  <>
    <OutcomeBanner outcome={status === "COMPLETED" ? "done" : "pending"} title={title}>
      {joinTexts(about, " · ")}
    </OutcomeBanner>
    <RowSections
      rows={[
        { label: nls.referenceId, value: midOfficeRefNo ?? refId },
        { label: party.label, value: party.name },
        { label: nls.status, value: status, options: optionsOf(nls.processStatus) },
      ]}
    />
    <CardCarousel label={nls.header}>
      {ways.map(({ title: heading, text, onOpen }) => (
        <Card key={heading} title={heading} linkText={text} onClick={onOpen} />
      ))}
    </CardCarousel>
  </>
);
