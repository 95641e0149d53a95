/*
 * Shows the inputs for one location and writes each change straight into the entry passed by the
 * parent, which later builds its request from that same object; nothing is handed back through a
 * callback. Working hours, phones and additional details appear for a branch only, matching what
 * locationOf sends. Countries and services are fetched here, and the fetched services are combined
 * with those the entry already had, so a stored choice survives even if the list lacks it.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { mapService } from "@/base-models/constants/map-service";
import { bidi, withLabel } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchCountryList } from "@/framework/elements/api/places/countries";
import { PlaceSearch } from "@/framework/elements/api/places/place-search";
import { fetchLocationServices, type LocationKind, weekdays } from "@/records/locations";
import { daysText, type LocationEntry, newHours } from "./entry";
import { nls } from "./locations.texts";

/**
 * The literal types let each name serve as a key of both the texts and the address. Only line1 is
 * required.
 */
const lines = ["line1", "line2", "line3", "line4"] as const;
/**
 * Returns false for a valid time and the error text for any other, as the rule of a text field.
 * The hour may have one digit, but the minutes need two: 9:30 and 23:59 pass, while 24:00 and 9:5
 * give the message.
 */
const isTime = (text: string) => !/^([01]?\d|2[0-3]):[0-5]\d$/.test(text) && nls.validTime;

interface Props {
  /**
   * Changed in place, so it has to be observable, as locationEntryOf makes it; otherwise the
   * fields wouldn't show what was entered.
   */
  entry: LocationEntry;
  /**
   * Has to stay the same while the component is mounted, since the services are read for the first
   * type only. A parent that lets the user change it must put it in the key, as the form for
   * adding does.
   */
  type: LocationKind;
  /** True for a new location. The ID of an existing one can't be changed. */
  isNew?: boolean;
}

/** The fields for the details of an ATM or a branch that customers see. */
export const LocationFields = observer(({ entry, type, isNew }: Props) => {
  const countries = useReading(fetchCountryList);
  // The services at the time of mounting. They stay fixed while entry.services is replaced, so a
  // service that was unticked can be ticked again with its name, even if the fetched list doesn't
  // contain it or couldn't be loaded.
  const [begun] = useState(entry.services);
  // Created in the state's initialiser, so that one reading lasts as long as the component. A new
  // one on each rendering would lose its result and start over.
  const [services] = useState(() => reading(fetchLocationServices));
  // Starts the first read while rendering, and only if there is no value, no call under way and no
  // failure. Without the last condition, a failed call would be repeated on each rendering that
  // follows.
  if (services.value === undefined && !services.busy && !services.failed) services.read(type);
  return (
    <>
      <FormSection>
        <TextField
          label={nls.id}
          required={nls.validId}
          invalid={nls.validId}
          validator="ALPHANUMERIC"
          maxLength={20}
          disabled={!isNew}
          {...field(entry, "id")}
        />
        <TextField label={nls.name} required={nls.validName} maxLength={80} {...field(entry, "name")} />
        {type === "BRANCH" && (
          <>
            <RowsField
              label={nls.workTimings}
              add={nls.additionalTimings}
              max={2}
              newRow={newHours}
              summary={({ days, opens, closes }) => withLabel(daysText(days), bidi`${opens} - ${closes}`)}
              {...field(entry, "hours")}
            >
              {(hours) => (
                <>
                  <CheckboxGroup
                    label={nls.days}
                    required
                    options={weekdays.map((day) => ({ value: day, label: day }))}
                    {...field(hours, "days")}
                  />
                  <FieldRow>
                    <TextField label={nls.opens} required rule={isTime} {...field(hours, "opens")} />
                    <TextField label={nls.closes} required rule={isTime} {...field(hours, "closes")} />
                  </FieldRow>
                </>
              )}
            </RowsField>
            <TextField label={nls.phone} inputMode="tel" maxLength={15} {...field(entry, "phone")} />
            <TextField label={nls.alternatePhone} inputMode="tel" maxLength={15} {...field(entry, "alternatePhone")} />
          </>
        )}
        <CheckboxGroup
          label={nls.services}
          options={optionsFrom(services, (all) => all.map(({ id, name }) => ({ value: id, label: name })) ?? [])}
          storedLabel={(service) => begun.find(({ id }) => id === service)?.name}
          value={() => entry.services.map(({ id }) => id)}
          onChange={(ticked) => {
            // The checkboxes deal in IDs, but the entry holds objects with a name, so each ID is
            // looked up. The services from the start come first and win if both lists have the ID.
            // One found in neither becomes an empty array, which flatMap drops: with only LOCKERS
            // known, LOCKERS and X give one service.
            const known = [...begun, ...(services.value ?? [])];
            entry.services = ticked.flatMap((service) => known.find(({ id }) => id === service) ?? []);
          }}
        />
      </FormSection>
      <FormSection heading={nls.address}>
        {lines.map((line) => (
          <TextField key={line} label={nls[line]} required={line === "line1"} maxLength={35} {...field(entry.address, line)} />
        ))}
        <TextField label={nls.city} required maxLength={35} {...field(entry.address, "city")} />
        <SelectField label={nls.country} required options={countries} {...field(entry.address, "country")} />
      </FormSection>
      <FormSection heading={nls.coordinates}>
        {mapService.search && <PlaceSearch onChoose={({ latitude, longitude }) => Object.assign(entry, { latitude, longitude })} />}
        <FieldRow>
          <NumberField label={nls.latitude} required min={-90} max={90} precision={6} {...field(entry, "latitude")} />
          <NumberField label={nls.longitude} required min={-180} max={180} precision={6} {...field(entry, "longitude")} />
        </FieldRow>
        {type === "BRANCH" && <TextArea label={nls.additionalDetails} maxLength={200} {...field(entry, "additionalDetails")} />}
      </FormSection>
    </>
  );
});
