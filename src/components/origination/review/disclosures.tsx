/*
 * Shows the disclosures that are read for one applicant, followed by the statements from the
 * settings, and collects the consents to them. A consent is kept in the application's `accepted`
 * record, under a key of applicant and disclosure, and its value is the accepted text itself. The
 * section compares these values with the current texts to decide whether submitting stays
 * disabled. A consent thus stops counting as soon as its text differs.
 */
import { Anchor, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { downloadContent } from "@/framework/elements/api/calls/contents";
import { DisableSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import type { Applicant, Disclosure } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { type Application, coApplicant } from "../application";
import { nls } from "./texts";

const fetchDisclosures = ({ submissionId }: Application, { applicantId }: Applicant): Promise<readonly Disclosure[]> =>
  fetchList(
    "documentsList",
    { url: "submissions/{submissionId}/applicants/{applicantId}/disclosures", selfLoader: true },
    { submissionId, applicantId },
  );

/** Returns the key in `accepted` for an applicant's consent to a disclosure. */
const keyOf = ({ applicantId }: Applicant, { disclosureCode }: Disclosure) => `${applicantId} ${disclosureCode}`;

/** The disclosures that applicants accept before the application is submitted. */
export const Disclosures = observer(({ application }: { application: Application }) => {
  const { applicants, settings } = application;
  const { consents, statements = [], oneConsents } = settings;
  const own = coApplicant(application);
  // A co-applicant answers only for themselves. Otherwise, all applicants answer if the settings
  // have `consents` without `oneConsents`, and just the first one in the remaining cases. With two
  // applicants, each disclosure therefore gets two checkboxes, or one if `oneConsents` is set.
  const readers = own ? [own] : consents && !oneConsents ? applicants : applicants.slice(0, 1);
  // The list is read for the first reader only, and the other readers are asked about the same
  // one. This needs at least one applicant.
  const disclosures = useReading(() => fetchDisclosures(application, readers[0]!));
  // Without `consents`, everything is required. With `consents` of ["A"], disclosures A and B and
  // a statement S, A and S are required, while B can stay unticked.
  const isRequired = (disclosure: Disclosure) =>
    !consents || consents.includes(disclosure.disclosureCode) || statements.includes(disclosure);
  return (
    <Loaded reading={disclosures} needed>
      {(told) => {
        // With nothing to accept, the section is left out together with `DisableSubmit`, so an
        // empty list doesn't block the submission.
        if (!told.length && !statements.length) return null;
        /** Returns the text that is accepted. A statement also covers all disclosures above it. */
        const textOf = (disclosure: Disclosure) => JSON.stringify(statements.includes(disclosure) ? [disclosure, told] : disclosure);
        // Compares whole texts, so a consent to an earlier wording doesn't count. As a statement's
        // text includes the list in `told`, a change to any disclosure in it also invalidates the
        // consent to the statement. One missing reader is enough to make this false.
        const isAccepted = (disclosure: Disclosure) =>
          readers.every((applicant) => application.accepted[keyOf(applicant, disclosure)] === textOf(disclosure));
        return (
          <PageSection heading={nls.disclosuresAndConsents}>
            {consents && ![...told, ...statements].filter(isRequired).every(isAccepted) && <DisableSubmit />}
            {[...told, ...statements].map((disclosure: Disclosure, at) => (
              // Without a title, it needs more space above. Otherwise, it would seem to belong to the previous one.
              <Stack key={disclosure.disclosureCode} gap="sm" align="start" mt={at > 0 && !disclosure.title ? "xl" : undefined}>
                {disclosure.title && <Told disclosure={disclosure} ownerId={readers[0]!.applicantId} />}
                {readers.map((applicant) => (
                  <Consent
                    key={applicant.applicantId}
                    application={application}
                    applicant={applicant}
                    disclosure={disclosure}
                    text={textOf(disclosure)}
                    required={isRequired(disclosure)}
                  />
                ))}
                {!disclosure.title && disclosure.documentId && (
                  <Read id={disclosure.documentId} ownerId={readers[0]!.applicantId} text={nls.readAgreement} />
                )}
              </Stack>
            ))}
          </PageSection>
        );
      }}
    </Loaded>
  );
});

/**
 * Used for disclosures with a title. Those without one have their description as the checkbox
 * label, and their document link comes below the checkboxes.
 */
const Told = ({ disclosure: { title = "", description, documentId }, ownerId }: { disclosure: Disclosure; ownerId: string }) => (
  <div>
    <h4>{title}</h4>
    <p>{description}</p>
    {documentId && <Read id={documentId} ownerId={ownerId} text={format(nls.readDisclosure, { title })} />}
  </div>
);

const Read = ({ id, ownerId, text }: { id: Identifier; ownerId: string; text: string }) => {
  // The document is requested only on a click, and the link is disabled while that call is busy.
  // `ownerId` is the first reader, even if several applicants consent, because the list was read
  // for that one.
  const [read, busy] = useCall(() => downloadContent(id.value, { transactionType: "OR", ownerId }));
  return (
    <Anchor component="button" type="button" ta="start" disabled={busy} onClick={read}>
      {text}
    </Anchor>
  );
};

interface ConsentProps {
  application: Application;
  applicant: Applicant;
  disclosure: Disclosure;
  /** The whole text that the applicant accepts. */
  text: string;
  /**
   * If false, the checkbox is still shown, but leaving it empty doesn't keep the submission
   * disabled.
   */
  required: boolean;
}

/** A checkbox by which an applicant accepts a disclosure. */
const Consent = ({ application: { applicants, accepted, settings }, applicant, disclosure, text, required }: ConsentProps) => {
  const { description, title } = disclosure;
  // The name is needed as soon as the application has several applicants who answer separately.
  // This also holds for a co-applicant who sees only their own checkbox.
  const said = applicants.length > 1 && !settings.oneConsents ? nls.acceptedBy : nls.accepted;
  return (
    <AgreementField
      label={title ? format(said, { title, name: format(origination.common.name, applicant) }) : description}
      to={text}
      required={required}
      {...field(accepted, keyOf(applicant, disclosure))}
    />
  );
};
