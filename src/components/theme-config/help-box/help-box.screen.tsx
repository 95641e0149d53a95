import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Explains the contents of the zip file with a brand's images. */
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
