/*
 * Lists the partner offers from the texts, at first only some of them. The button for the others
 * is there as long as `shown` is shorter than the whole list, so it disappears once it has been
 * pressed.
 */
import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Picture } from "@/framework/elements/api/display/picture";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../offers.texts";
import styles from "./offers.module.css";

/**
 * Pairs of key and texts, in the order in which the texts are written. With five partners, the
 * first three are dining, groceries and travel, while fuel and films wait for the button.
 */
const offers = Object.entries(nls.partners);

/** How many offers are shown at first. */
const few = 3;

/** Discounts at other companies for customers who pay with the bank's cards. */
export default screen(
  () =>
    viewModel({
      shown: offers.slice(0, few),
      // The view takes this method out of the view model and passes it on alone, so it needs
      // `viewModel` to bind `this`.
      viewAll() {
        this.shown = offers;
      },
    }),
  ({ shown, viewAll }) => (
    <PageSection
      heading={nls.header}
      aside={
        shown.length < offers.length && (
          <Button variant="subtle" title={nls.title} onClick={viewAll}>
            {nls.viewAll}
          </Button>
        )
      }
    >
      <ul className={styles.offers}>
        {shown.map(([id, { name, text }]) => (
          <li key={id}>
            <Picture path={`dashboard/${id}.svg`} alt={format(nls.imgName, { imageName: name })} />
            <div>
              <strong>{name}</strong>
              <span>{text}</span>
            </div>
          </li>
        ))}
      </ul>
    </PageSection>
  ),
);
