/**
 * Provides the Arabic texts for switching financial transactions on or off; popup and popupDisable
 * are not confirmations but say the service is already enabled or already disabled.
 */
export const translations = () => ({
  "enable-financial-transaction": {
    addOnServices: {
      cardHeading: "تفعيل العمليات المالية / تعطيلها",
      okay: "حسنًا",
      popupDisable: "خدمة العمليات المالية معطّلة بالفعل.",
      confirm: "تأكيد",
      submit: "إرسال",
      popup: "خدمة العمليات المالية مفعّلة بالفعل.",
      message1: "خدمة العمليات المالية",
      enabled: "مفعّل",
      disabled: "معطّل",
    },
  },
});
