/*
 * Collects files for the documents asked of the applicants, and lists the attached ones in the
 * review. The step reads the checklists together with the files already stored, `Attachments`
 * changes those lists in place, and saving sends the new files. `withUnsent` carries files that
 * were chosen but not sent into a newly read list, which is tied to the possible owners of the
 * application.
 */
import { observer } from "mobx-react-lite";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "@/resources/nls/application-documents";
import { possibleOwners } from "../owners";
import { type StepContext, step } from "../step";
import { Attachments, Sent } from "./attachments";
import { Instructions } from "./instructions";
import { type ApplicationDocuments, fetchDocuments, isMandatory, papersHeading, saveDocuments, withUnsent } from "./model";

const hasFiles = ({ types }: Pick<ApplicationDocuments["categories"][number], "types">): boolean =>
  types.some(({ attached }) => attached.length);

/** The documents that the bank asks for. */
export default step({
  settled: [{ name: "categories", by: ({ application }) => possibleOwners(application), keep: withUnsent }],
  initialValues: (): ApplicationDocuments => ({ categories: [] }),
  read: fetchDocuments,
  // One file is enough for a mandatory document, and others may stay empty. Without any
  // categories, `every` returns true and the step counts as complete.
  isComplete: ({ categories }) => categories.every(({ types }) => types.every((asked) => asked.attached.length || !isMandatory(asked))),
  submit: nls.saveAndContinue,
  fields: (documents, about) => <Papers documents={documents} about={about} />,
  save: saveDocuments,
  // Headings and labels appear only where there are files. If no category has one, a single row
  // says so.
  rows: ({ categories }, _, about) => [
    !categories.some(hasFiles) && { label: nls.documents, value: nls.none },
    ...categories.flatMap((category) => [
      hasFiles(category) && { heading: papersHeading(category, about) },
      ...category.types
        .filter(({ attached }) => attached.length)
        .map(({ description, attached }) => ({
          label: description,
          value: (
            <>
              {attached.map((one) => (
                <div key={one.contentId}>
                  <Sent attached={one} about={about} />
                </div>
              ))}
            </>
          ),
        })),
    ]),
  ],
});

/**
 * The size is summed over all applicants and categories, because they share one limit.
 */
const Papers = observer(({ documents: { categories }, about }: { documents: ApplicationDocuments; about: StepContext }) => {
  // A stored file has `file` null and counts as 0, so a stored file of 3 MB and a new one of 2 MB
  // give 2 MB.
  const files = categories.flatMap(({ types }) => types.flatMap(({ attached }) => attached.map(({ file }) => file?.size ?? 0)));
  const size = files.reduce((sum, one) => sum + one, 0);
  return (
    <>
      <p>
        {nls.uploadDocumentText1} <Instructions />
      </p>
      <p>{nls.uploadDocumentText3}</p>
      {categories.map((category) => (
        <FormSection key={`${category.applicantId} ${category.category}`} heading={papersHeading(category, about)}>
          {category.types.map((asked) => (
            <Attachments key={asked.type} asked={asked} about={about} size={size} />
          ))}
        </FormSection>
      ))}
    </>
  );
});
