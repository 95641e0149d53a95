/**
 * Returns Arabic texts for rating an experience and for turning the feedback prompt off. The scale
 * of 5 in stars and the 200-character limit in commentHint are fixed words, so they must be kept
 * in step with whatever enforces them; a {count} of 4 reads "4 من 5".
 */
export const translations = () => ({
  "feedback-capture": {
    header: "الملاحظات والآراء",
    rateExperience: "قيّم تجربتك بشكل عام",
    stars: "{count} من 5",
    comment: "تعليق",
    commentHint: "أدخل رأيك بما لا يتجاوز 200 حرف ورقم. لا يُسمح بالرموز الخاصة.",
    invalidComment: "تعليق غير صحيح.",
    submit: "إرسال",
    skip: "تخطي",
    neverAsk: "عدم السؤال مجددًا",
    thankYou: "شكرًا على رأيك!",
    message: "رسالة",
    noGenericFeedbackErrorMsg: "العملية التي تحاول إجراءها غير متاحة حاليًا.",
    ok: "موافق",
  },
  "feedback-preference": {
    feedbackPreferences: "تفضيلات إبداء الرأي",
    Note: "ملاحظة: يؤدي تعطيل هذا الخيار إلى إيقاف نافذة إبداء الرأي بعد كل عملية.",
  },
});
