import { UnstyledButton } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { device } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { useField } from "@/framework/elements/api/fields/use-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type Biller, type BillerCategory, fetchBillerAreas, fetchBillerCategories, fetchBillers } from "@/records/billers";
import { nls as form } from "@/resources/nls/form";
import { areaText } from "./area-text";
import styles from "./biller-choice.module.css";
import { type BillerIdentifier, identifiersOf } from "./identifiers";
import { nls } from "./register-biller.texts";

const { labels, messages } = nls;

interface Rules {
  /** Returns true for the billers that are offered. */
  offers?: (biller: Biller) => boolean;
  /** Message if there are none. */
  noBillers?: string;
  /** Pattern for a place before its country, e.g. `{location},`. */
  beforeCountry?: string;
  /** If true, categories are tiles with icons on phones only, and a list elsewhere. By default, they are always tiles. */
  tilesOnPhones?: boolean;
  /** Called when a biller is chosen, or is no longer chosen. */
  chosen?: (biller: Biller | undefined) => void;
}

/** The choice of a biller in three steps: its category, its place, then its name. */
export function billerChoice({ offers = () => true, noBillers, beforeCountry, tilesOnPhones, chosen }: Rules) {
  const entered = observable(
    { categoryId: "", areaId: "", billerId: "", biller: undefined as Biller | undefined, identifiers: [] as BillerIdentifier[] },
    {},
    { deep: false },
  );
  const places = dependentOptions(
    entered,
    {
      categoryId: async () => (await fetchBillerCategories()).map(({ id, name, logo }) => ({ value: id, label: name, logo })),
      areaId: async ({ categoryId }) =>
        (await fetchBillerAreas(categoryId)).map((area) => ({ value: area.id, label: areaText(area, beforeCountry) })),
      billerId: async ({ categoryId, areaId }) =>
        (await fetchBillers({ categoryId, operationalAreaId: areaId }))
          .filter(offers)
          .map((biller) => ({ value: biller.id, label: biller.name, biller })),
    },
    {
      areaId(areas) {
        if (areas.length) return;
        showMessages(null, [messages.noBillersMapped]);
        entered.categoryId = ""; // the customer has to choose another one
      },
      billerId(billers) {
        if (!billers.length && noBillers) showMessages(null, [noBillers]);
      },
    },
  );
  return {
    entered,
    places,
    hasTiles: () => !tilesOnPhones || device.small,
    billerChosen() {
      entered.biller = places.chosen("billerId")?.biller;
      entered.identifiers = entered.biller ? identifiersOf(entered.biller) : [];
      chosen?.(entered.biller);
    },
    /** Returns the names of the category and the place, which the bank stores with the payment. */
    names: () => ({ category: places.chosen("categoryId")?.label ?? null, location: places.chosen("areaId")?.label ?? null }),
  };
}

type BillerChoice = ReturnType<typeof billerChoice>;

interface TilesProps extends FieldProps<string> {
  options: readonly { value: string; label: string; logo?: BillerCategory["logo"] }[];
}

const CategoryTiles = observer(({ options, ...props }: TilesProps) => {
  const { change, control } = useField(props, { missing: form.missingChoice });
  return (
    <div className={styles.wide}>
      <FieldGroup control={control}>
        <div className={styles.tiles}>
          {options.map(({ value, label, logo }) => (
            <UnstyledButton key={value} className={styles.tile} onClick={() => change(value)}>
              <Portrait name={label} picture={logo} size="md" />
              {label}
            </UnstyledButton>
          ))}
        </div>
      </FieldGroup>
    </div>
  );
});

/** The fields for category, place and biller. If categories are shown as tiles, the fields appear once one of these is chosen. */
export const BillerFields = observer(({ entered, places, hasTiles, billerChosen }: BillerChoice) => {
  const fields = useRef<HTMLDivElement>(null);
  const begun = !!entered.categoryId;
  const before = useRef(begun);
  useEffect(() => {
    // The element that had the focus is gone. The next field gets the focus or, if no category is chosen any more, the first tile.
    if (!hasTiles()) return;
    if (begun && !before.current) fields.current?.querySelectorAll<HTMLElement>("[role=combobox]")[1]?.focus();
    if (!begun && before.current) fields.current?.querySelector("button")?.focus();
    before.current = begun;
  }, [begun, hasTiles]);
  const category = places.field("categoryId");
  const area = places.field("areaId");
  const biller = places.field("billerId");
  /** Also updates the biller, which is removed if another category or place is chosen. */
  const change = (onChange: (value: string) => void) => (value: string) => {
    onChange(value);
    billerChosen();
  };
  return (
    <div ref={fields}>
      <FormSection>
        {hasTiles() && !begun ? (
          <Loaded reading={category.options} needed>
            {(options) => <CategoryTiles label={labels.selectCategory} required {...category} options={options} />}
          </Loaded>
        ) : (
          <>
            <SelectField label={labels.billerCategory} required {...category} onChange={change(category.onChange)} />
            <SelectField label={labels.billerLocation} required {...area} onChange={change(area.onChange)} />
            <SelectField label={labels.selectBiller} required onlyAvailable {...biller} onChange={change(biller.onChange)} />
          </>
        )}
      </FormSection>
    </div>
  );
});
