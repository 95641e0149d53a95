import { Anchor } from "@mantine/core";
import { getDate } from "@/base-models/dates";
import { joinTexts, withLabel } from "@/base-models/formatters";
import { downloadContent, uploadOnce } from "@/framework/elements/api/calls/contents";
import { type Option, optionsOf, toSelectOption } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { CreditApplication, CreditDocument } from "@/records/credit-applications";
import { nls } from "../upload-documents.texts";

/** A document in the form, with its file until that is uploaded. */
interface ChosenDocument extends CreditDocument {
  files?: File[];
}

/** The types of documents that the bank has defined for the product. */
export interface DocumentTypes {
  dataSegmentDocumentList?: readonly { documentTypeName: string; documentTypeDesc: string }[];
}

/** Returns the types of documents as options: those of the product or, if it has none, the usual ones. */
export const documentOptions = ({ dataSegmentDocumentList: own = [] }: DocumentTypes): Option[] =>
  own.length
    ? own.map(({ documentTypeName, documentTypeDesc }) => ({ value: documentTypeName, label: documentTypeDesc }))
    : optionsOf(nls.types);

/** Returns the names of the documents that are asked for and aren't attached yet. */
const namesOf = (options: readonly Option[], attached: readonly CreditDocument[] = []) =>
  options
    .map(toSelectOption)
    .filter(({ value }) => value !== "OTHER" && !attached.some(({ documentName }) => documentName === value))
    .map(({ label }) => label);

/** Uploads the file as soon as its document is added to the list. The application only refers to the file. */
async function keep({ files = [] }: ChosenDocument): Promise<Partial<ChosenDocument>> {
  const [file] = files;
  if (!file) return {};
  const { contentId } = await uploadOnce(file);
  return { contentId, fileName: file.name, date: getDate("ISO_DATE"), files: undefined };
}

/** A link to a document, for users who review the application. */
const DocumentLink = ({ document: { contentId, fileName } }: { document: CreditDocument }) => (
  <Anchor
    component="button"
    type="button"
    onClick={() => {
      downloadContent(contentId.value).catch(() => {}); // the user has already seen the reason
    }}
  >
    {fileName}
  </Anchor>
);

/** The documents that come with an application. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<CreditApplication, DocumentTypes>>) => {
    const { payload, data } = rootModel.productData;
    payload.applicantDetails ??= {};
    payload.applicantDetails.applicantDetailsDocument ??= [];
    return viewModel({ details: payload.applicantDetails, options: documentOptions(data) });
  },
  {
    fields: ({ details, options }) => (
      <FormSection help={withLabel(nls.uploadDocumentDescription, joinTexts(namesOf(options)))}>
        <RowsField<ChosenDocument>
          {...field(details, "applicantDetailsDocument")}
          label={nls.Documents}
          hideLabel
          add={nls.uploadDocuments}
          none={nls.noDocumentUploaded}
          newRow={() => ({ documentName: "", contentId: { value: "", displayValue: "" }, fileName: "" })}
          keep={keep}
          summary={({ documentName, fileName }) => <Rows rows={[{ label: fileName, value: documentName, options }]} />}
        >
          {(document) => (
            <FormSection>
              <SelectField label={nls.documentType} required options={options} {...field(document, "documentName")} />
              <FileInput
                label={nls.chooseFile}
                required
                held={document.fileName ? 1 : 0}
                types={["jpeg", "jpg", "png", "doc", "docx", "pdf", "txt", "zip"]}
                maxSize={5 * MB}
                value={() => document.files ?? []}
                onChange={(files) => {
                  document.files = files;
                }}
              />
            </FormSection>
          )}
        </RowsField>
      </FormSection>
    ),
    rows: ({ details: { applicantDetailsDocument: documents = [] }, options }) => [
      ...documents.map((document) => ({
        label: options.map(toSelectOption).find(({ value }) => value === document.documentName)?.label ?? document.documentName,
        value: <DocumentLink document={document} />,
      })),
      !documents.length && { label: nls.Documents, value: nls.noDocumentUploaded },
      { label: nls.missing, value: namesOf(options, documents) },
    ],
  },
);
