import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { device } from "@/base-models/device";
import { baseService } from "@/base-models/service-base";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import styles from "./product-picture.module.css";

/** The kinds of product that have a picture. Browsers complain of one that is asked for and isn't there. */
const fetchPicturedKinds = (): Promise<readonly string[]> => baseService.fetchJSON({ url: "login/images", showMessage: false });

/** The picture of a kind of product, such as "SAVINGS", behind the page. */
export const ProductPicture = observer(({ of }: { of: string }) => {
  const pictures = useReading(fetchPicturedKinds);
  if (!pictures.value?.includes(of)) return null;
  const folder = `/${configuration.imageResourcePath}/origination/BG/${device.medium ? "medium/" : ""}`;
  return <div aria-hidden className={styles.picture} style={{ backgroundImage: `url("${folder}${of}-product-bg.jpg")` }} />;
});
