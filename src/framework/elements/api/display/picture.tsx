import { configuration } from "@/base-models/constants/constants";

interface Props {
  /** The path within the folder of the app's images, e.g. "dashboard/casa-icon.svg". */
  path: string;
  /** A description for screen readers. Leave it out if the image is only decoration. */
  alt?: string;
}

/** One of the app's own images. It's loaded only when it's about to become visible. */
export const Picture = ({ path, alt = "" }: Props) => <img src={`/${configuration.imageResourcePath}/${path}`} alt={alt} loading="lazy" />;
