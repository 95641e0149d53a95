/*
 * Renders a heading and six fixed notes, with no state and no service calls. The stylesheet is the
 * one in login_bkp's product home, so a change there shows here too.
 */
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/staff-notes";
import styles from "../../login_bkp/product-home/product-home.module.css";

/**
 * Each text doubles as the React key of its list item, so no two notes may be equal.
 */
const { note1, note2, note3, note4, note5, note6 } = nls;

/** Notes that staff should read before they log in. */
export default screen(
  () => ({}),
  () => (
    <aside className={styles.home}>
      <h2>{nls.important}</h2>
      <ul>
        {[note1, note2, note3, note4, note5, note6].map((note) => (
          <li key={note}>{note}</li>
        ))}
      </ul>
    </aside>
  ),
);
