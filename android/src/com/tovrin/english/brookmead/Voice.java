package com.tovrin.english.brookmead;

import android.content.Context;
import android.speech.tts.TextToSpeech;
import android.speech.tts.UtteranceProgressListener;
import java.util.Locale;

/** The tablet's own Mandarin. Each call is answered with whether it was said, at its end. */
class Voice extends UtteranceProgressListener implements TextToSpeech.OnInitListener {
  private final Host host;
  private final TextToSpeech speech;
  private boolean isAsked = true;
  private boolean knowsMandarin;
  /** What was asked before the voice was there. */
  private int firstCall;
  private String firstText;

  Voice(Host host, Context context) {
    this.host = host;
    speech = new TextToSpeech(context, this);
    speech.setOnUtteranceProgressListener(this);
  }

  @Override
  public void onInit(int status) {
    isAsked = false;
    knowsMandarin =
        status == TextToSpeech.SUCCESS && speech.setLanguage(Locale.SIMPLIFIED_CHINESE) >= TextToSpeech.LANG_AVAILABLE;
    // As high as a small animal's, and slow enough for a small child.
    speech.setPitch(1.4f);
    speech.setSpeechRate(0.9f);
    if (firstText != null) speak(firstCall, firstText);
  }

  void speak(int call, String text) {
    if (isAsked) {
      if (firstText != null) host.answer(firstCall, true);
      firstCall = call;
      firstText = text;
    } else if (!knowsMandarin || speech.speak(text, TextToSpeech.QUEUE_FLUSH, null, "" + call) != TextToSpeech.SUCCESS)
      host.answer(call, false);
  }

  void hush() {
    if (isAsked && firstText != null) host.answer(firstCall, true);
    firstText = null;
    speech.stop();
  }

  void leave() {
    speech.shutdown();
  }

  @Override
  public void onStart(String call) {}

  @Override
  public void onDone(String call) {
    host.answer(Integer.parseInt(call), true);
  }

  /** Whoever is cut off has spoken. */
  @Override
  public void onStop(String call, boolean isInterrupted) {
    onDone(call);
  }

  @Override
  public void onError(String call) {
    host.answer(Integer.parseInt(call), false);
  }
}
