import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** What the zip file of a brand's images holds. */
export default screen(
  () => ({}),
  () => (
    <ul>
      {Object.values(nls.data).map((explanation) => (
        <li key={explanation}>{explanation}</li>
      ))}
    </ul>
  ),
);
