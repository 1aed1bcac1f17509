package com.tovrin.english.brookmead;

import android.app.Activity;
import android.content.Intent;
import android.os.Bundle;
import android.webkit.WebSettings;
import android.webkit.WebView;

/** The app's page fills the screen; what a page can't do goes through the host. */
public class MainActivity extends Activity {
  private WebView page;
  private Host host;

  @Override
  protected void onCreate(Bundle state) {
    super.onCreate(state);
    page = new WebView(this);
    page.setBackgroundColor(0xFFF0BF84);
    WebSettings settings = page.getSettings();
    settings.setJavaScriptEnabled(true);
    settings.setDomStorageEnabled(true);
    settings.setMediaPlaybackRequiresUserGesture(false);
    settings.setTextZoom(100);
    OwnFiles files = new OwnFiles(this);
    host = new Host(this, page, files);
    page.setWebViewClient(files);
    page.setWebChromeClient(host);
    setContentView(page);
    page.loadUrl(files.address + "/");
  }

  @Override
  protected void onNewIntent(Intent intent) {
    setIntent(intent);
  }

  /** The page knows what lies behind it, and asks before it lets the child go. */
  @Override
  public void onBackPressed() {
    if (page.canGoBack()) page.goBack();
    else super.onBackPressed();
  }

  @Override
  public void onWindowFocusChanged(boolean focused) {
    super.onWindowFocusChanged(focused);
    if (focused) host.fillScreen();
    host.tell("focusChanged", focused);
  }

  @Override
  public void onRequestPermissionsResult(int request, String[] names, int[] results) {
    host.permissionAnswered(request);
  }

  @Override
  protected void onActivityResult(int request, int result, Intent data) {
    host.photoChosen(result, data);
  }

  @Override
  protected void onDestroy() {
    stopService(new Intent(this, ListeningService.class));
    host.leave();
    page.destroy();
    super.onDestroy();
  }
}
