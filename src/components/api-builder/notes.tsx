/*
 * Shows texts as paragraphs in a section with a common heading.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "./api-builder.texts";

/**
 * The texts must differ from one another, as each is its paragraph's key.
 */
export const Notes = ({ texts }: { texts: readonly string[] }) => (
  <PageSection heading={nls.noteHeading}>
    {texts.map((text) => (
      <p key={text}>{text}</p>
    ))}
  </PageSection>
);

export const groupNotes = <Notes texts={[nls.group.note, nls.group.servicesNote]} />;
