import { configuration } from "@/base-models/constants/constants";

interface Props {
  /** Below the folder of the app's images, such as "dashboard/casa-icon.svg". */
  path: string;
  /** What it says to those who can't see it; nothing where it only decorates. */
  alt?: string;
}

/** One of the app's own images, read when it comes near the visible part of the page. */
export const Picture = ({ path, alt = "" }: Props) => <img src={`/${configuration.imageResourcePath}/${path}`} alt={alt} loading="lazy" />;
