/*
 * Offers the designs as a carousel of toggle buttons, of which at most the one matching the
 * field's value is pressed. The value is the design's `contentId`, and an empty string means that
 * none is chosen. With "A" chosen, pressing "A" yields an empty string and pressing "B" yields
 * "B".
 */
import { UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { CardFace } from "@/components/origination/card-face";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { useField } from "@/framework/elements/api/fields/use-field";
import styles from "./design-field.module.css";
import type { Design } from "./model";

/** The choice of a card's design by its picture. Pressing the chosen picture again clears the choice. */
export const DesignField = observer((props: FieldProps<string> & { designs: readonly Design[]; name?: string }) => {
  // A value that matches none of the `designs` leaves every picture unpressed but stays in the
  // field until the user presses one.
  const { value, change, control } = useField(props);
  return (
    <div className={styles.field}>
      <FieldGroup control={control}>
        <CardCarousel label={props.label}>
          {props.designs.map(({ contentId, title }) => (
            <UnstyledButton
              key={contentId}
              className={styles.design}
              aria-label={title}
              aria-pressed={value === contentId}
              onClick={() => change(value === contentId ? "" : contentId)}
            >
              <CardFace design={contentId} title={title} />
            </UnstyledButton>
          ))}
        </CardCarousel>
      </FieldGroup>
    </div>
  );
});
