/*
 * Lists the texts in the order of their declaration, so a new one appears without a change here.
 */
import { nls } from "./texts";

export default function EpiTransaction() {
  return (
    <ul>
      {Object.values(nls.epiTransaction).map((text) => (
        <li key={text}>{text}</li>
      ))}
    </ul>
  );
}
