import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { device } from "@/base-models/device";
import { baseService } from "@/base-models/service-base";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import styles from "./product-picture.module.css";

/** Reads the product types that have a picture. If a picture doesn't exist, requesting it would log an error in the browser. */
const fetchPicturedKinds = (): Promise<readonly string[]> => baseService.fetchJSON({ url: "login/images", showMessage: false });

/** The picture of a product type, e.g. `SAVINGS`, in the background of the page. */
export const ProductPicture = observer(({ of }: { of: string }) => {
  const pictures = useReading(fetchPicturedKinds);
  if (!pictures.value?.includes(of)) return null;
  const folder = `/${configuration.imageResourcePath}/origination/BG/${device.medium ? "medium/" : ""}`;
  return <div aria-hidden className={styles.picture} style={{ backgroundImage: `url("${folder}${of}-product-bg.jpg")` }} />;
});
