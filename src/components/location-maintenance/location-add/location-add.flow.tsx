/*
 * Collects either one location or a file of many, and turns the form's state into a request to be
 * reviewed and sent. The fields edit one state object in place; request builds a location from it
 * and attaches the file if there is one. The review, the rows and the sending work from that
 * request, not from the form.
 */
import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { nls as files } from "@/framework/elements/api/fields/files.texts";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { BankLocation, LocationKind } from "@/records/locations";
import { nls as generic } from "@/resources/nls/generic";
import { locationEntryOf, locationOf } from "../entry";
import { LocationFields } from "../location-fields";
import { locationRows } from "../location-rows";
import { nls } from "../locations.texts";
import { addLocation } from "../model";
import { present } from "../present";

/**
 * A function rather than a constant, because the fields change the entry in place: a shared object
 * would bring the edited values back on Clear.
 */
const blank = () => ({ type: "ATM" as LocationKind, input: "single" as "single" | "file", files: [] as File[], entry: locationEntryOf() });

/** Adds an ATM or a branch. Many at once can be uploaded as a file, which has a review of its own. */
export default flow({
  transactionName: nls.header,
  heading: nls.addHeader,
  banner: nls.reviewBanner,
  buttons: { review: nls.add },
  // The round stays outside blank() so that Clear can count it up. It is part of the keys below,
  // and a new key makes React discard the fields together with their local state, such as the
  // services remembered by LocationFields.
  initialValues: () => ({ ...blank(), round: 0 }),
  fields: (added) => {
    const { type, input, entry, round } = added;
    // The text for a single location contains the name of the chosen type, so it is worked out
    // anew on each rendering.
    const inputs = { single: format(nls.single, { selectedType: nls.types[type] }), file: nls.file[type] };
    return (
      <>
        <FormSection key={round} heading={nls.addTitle}>
          <RadioField
            label={nls.type}
            required
            options={optionsOf(nls.types)}
            {...field(added, "type", () => {
              entry.services = []; // ATMs and branches offer different services
            })}
          />
          <RadioField label={nls.inputType} required options={optionsOf(inputs)} {...field(added, "input")} />
          {input === "file" && (
            <FileInput
              label={nls.uploadFile}
              required={nls.chooseFile}
              help={nls.fileHelp}
              types={["xml"]}
              maxSize={10 * MB}
              refusals={{ ...files, empty: nls.emptyFile }}
              {...field(added, "files")}
            />
          )}
        </FormSection>
        {input === "single" && <LocationFields key={`${type} ${round}`} isNew entry={entry} type={type} />}
        <div>
          <Button variant="subtle" onClick={() => Object.assign(added, blank(), { round: round + 1 })}>
            {generic.common.clear}
          </Button>
        </div>
      </>
    );
  },
  // Only the first file counts. If one was chosen and the input was then set back to single, the
  // spread of false adds nothing, so the request has no file and is treated as a single location.
  request: ({ type, input, files: [file], entry }) =>
    ({
      ...locationOf(entry, type),
      ...(input === "file" && { file }),
    }) as BankLocation & { file?: File },
  // Gives undefined for a single location, so no other review is named.
  review: ({ file }) => file && "review-atm-branch-upload",
  /** The review is also used for changes, which have a previous state. */
  before: (location, _, isNew = true) => !isNew && present(location),
  rows: locationRows,
  // The location's type decides the address: an ATM goes to locator/atms, a branch to
  // locator/branches.
  send: (location) => addLocation(location),
});
