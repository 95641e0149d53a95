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
  /** Which billers are offered. */
  offers?: (biller: Biller) => boolean;
  /** Said where there is none of them. */
  noBillers?: string;
  /** What stands between a place and its country. */
  beforeCountry?: string;
  /** Categories with their icons are only for phones, others get a list. */
  tilesOnPhones?: boolean;
  /** Runs when a biller is chosen, or none any more. */
  chosen?: (biller: Biller | undefined) => void;
}

/** The way to a biller: its category, its place, then its name. */
export function billerChoice({ offers = () => true, noBillers, beforeCountry, tilesOnPhones, chosen }: Rules) {
  const choice = observable(
    { categoryId: "", areaId: "", billerId: "", biller: undefined as Biller | undefined, identifiers: [] as BillerIdentifier[] },
    {},
    { deep: false },
  );
  const places = dependentOptions(
    choice,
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
        choice.categoryId = ""; // on to another one
      },
      billerId(billers) {
        if (!billers.length && noBillers) showMessages(null, [noBillers]);
      },
    },
  );
  return {
    choice,
    places,
    hasTiles: () => !tilesOnPhones || device.small,
    billerChosen() {
      choice.biller = places.chosen("billerId")?.biller;
      choice.identifiers = choice.biller ? identifiersOf(choice.biller) : [];
      chosen?.(choice.biller);
    },
    /** The names of what was chosen, by which the bank keeps it. */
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

/** Categories with their icons at first; once one is chosen, fields for all three. */
export const BillerFields = observer(({ choice, places, hasTiles, billerChosen }: BillerChoice) => {
  const fields = useRef<HTMLDivElement>(null);
  const begun = !!choice.categoryId;
  const before = useRef(begun);
  useEffect(() => {
    // What was pressed is gone: go on with the next field, or with another tile.
    if (!hasTiles()) return;
    if (begun && !before.current) fields.current?.querySelectorAll<HTMLElement>("[role=combobox]")[1]?.focus();
    if (!begun && before.current) fields.current?.querySelector("button")?.focus();
    before.current = begun;
  }, [begun, hasTiles]);
  const category = places.field("categoryId");
  const area = places.field("areaId");
  const biller = places.field("billerId");
  /** Another category or place leaves no biller. */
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
