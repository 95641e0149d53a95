import { useState } from "react";
import { configuration } from "@/framework/constants/constants";

interface Props {
  /** Below the folder of the app's images. It holds the picture for small ("sm"), medium ("md") and high-contrast ("hc") screens. */
  dir: string;
  image: string;
  /** Takes the picture's place where that can't be read. */
  errorImage?: string;
  alt?: string;
  className?: string;
}

/** A picture that there is in several sizes, and turned round for languages written from the right. The browser takes the one that fits. */
export function ResponsiveImg({ dir, image, errorImage, alt = "", className }: Props) {
  const [failed, setFailed] = useState("");
  const root = `/${configuration.imageResourcePath}/${dir}`;
  const file = document.documentElement.dir === "rtl" ? `rtl/${image}` : image;
  const sharp = (size: string) => `${root}/${size}/${file}, ${root}/${size}/@2x/${file} 2x`;
  if (failed === image) return errorImage && <img className={className} src={`${root}/${errorImage}`} alt={alt} />;
  return (
    <picture>
      <source media="(forced-colors: active)" srcSet={`${root}/hc/${file}`} />
      <source media="(min-width: 48em) and (max-width: 61.99em)" srcSet={sharp("md")} />
      <img className={className} src={`${root}/sm/${file}`} srcSet={sharp("sm")} alt={alt} onError={() => setFailed(image)} />
    </picture>
  );
}
