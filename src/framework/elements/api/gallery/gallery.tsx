/*
 * Gathers the exhibits of all gallery files into one sorted list and draws a section for each,
 * with links to them at the top. The files start loading with this module, and `Elements` suspends
 * until they have arrived, while the heading and the switch of direction are already shown.
 */
import { Anchor, SegmentedControl } from "@mantine/core";
import { Suspense, use, useState } from "react";
import type { Exhibits } from "./exhibits";
import styles from "./gallery.module.css";

const files = import.meta.glob<Exhibits>("/src/framework/elements/**/*.gallery.tsx", { import: "default" });
/**
 * Created outside the components because `use` needs the same promise on each rendering; a new one
 * each time would suspend again. A single file that fails to load rejects the whole.
 */
const loading = Promise.all(Object.values(files).map((load) => load()));

/** Shows all elements in their states, for developers who build screens from them. */
export default function Gallery() {
  const [direction, setDirection] = useState("ltr");
  return (
    <main className={styles.gallery} dir={direction}>
      <h1>Elements</h1>
      <SegmentedControl
        value={direction}
        onChange={setDirection}
        data={[
          { value: "ltr", label: "Left to right" },
          { value: "rtl", label: "Right to left" },
        ]}
      />
      <Suspense>
        <Elements />
      </Suspense>
    </main>
  );
}

function Elements() {
  // Names must be unique across files: with the same name in two, the later entry replaces the
  // earlier one, and their states aren't joined.
  const elements = Object.entries(Object.assign({}, ...use(loading)) as Exhibits).sort(([a], [b]) => a.localeCompare(b));
  return (
    <>
      <nav aria-label="Elements">
        {elements.map(([name]) => (
          <Anchor key={name} href={`#${name}`}>
            {name}
          </Anchor>
        ))}
      </nav>
      {elements.map(([name, states]) => (
        <section key={name} id={name} aria-label={name}>
          <h2>{name}</h2>
          <div className={styles.states}>
            {Object.entries(states).map(([state, element]) => (
              <div key={state}>
                <div className={styles.state}>{state}</div>
                {element}
              </div>
            ))}
          </div>
        </section>
      ))}
    </>
  );
}
