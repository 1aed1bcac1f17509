package com.tovrin.english.brookmead;

import android.app.Activity;
import android.content.Intent;
import android.content.pm.PackageManager;
import android.net.Uri;
import android.os.Bundle;
import android.webkit.RenderProcessGoneDetail;
import android.webkit.WebResourceRequest;
import android.webkit.WebResourceResponse;
import android.webkit.WebView;
import android.webkit.WebViewClient;
import java.io.IOException;
import java.io.InputStream;
import java.util.HashMap;
import java.util.Map;

/**
 * The app's files come out of the package, all else from the server. Both have one address, so that what the page keeps
 * survives each update.
 */
class OwnFiles extends WebViewClient {
  private static final Map<String, String> KINDS = new HashMap<String, String>();

  static {
    String[] kinds = {
      "html text/html", "js text/javascript", "css text/css", "json application/json", "wasm application/wasm",
      "webp image/webp", "png image/png", "svg image/svg+xml", "jpg image/jpeg", "woff2 font/woff2", "mp3 audio/mpeg",
      "mp4 video/mp4", "webmanifest application/manifest+json", "atlas text/plain"
    };
    for (String kind : kinds) KINDS.put(kind.split(" ")[0], kind.split(" ")[1]);
  }

  /** Of the app and its server, without "/" at the end. */
  final String address;
  final String channel;
  private final Activity activity;

  OwnFiles(Activity activity) {
    this.activity = activity;
    try {
      PackageManager packages = activity.getPackageManager();
      Bundle given = packages.getApplicationInfo(activity.getPackageName(), PackageManager.GET_META_DATA).metaData;
      address = given.getString("address");
      channel = given.getString("channel");
    } catch (PackageManager.NameNotFoundException impossible) {
      throw new IllegalStateException(impossible);
    }
  }

  boolean isOwn(Uri file) {
    return address.equals(file.getScheme() + "://" + file.getEncodedAuthority());
  }

  @Override
  public WebResourceResponse shouldInterceptRequest(WebView page, WebResourceRequest request) {
    Uri file = request.getUrl();
    String path = file.getPath();
    if (!isOwn(file) || path == null || !request.getMethod().equals("GET")) return null;
    try {
      InputStream content = activity.getAssets().open("web" + (path.equals("/") ? "/index.html" : path));
      return answer(path, content, request.getRequestHeaders().get("Range"));
    } catch (IOException missing) {
      return null;
    }
  }

  /**
   * Players of sounds and films ask for a part of a file, mostly the rest of it: "bytes=100-". The web view itself takes
   * that part out of the content, which must be whole.
   */
  private WebResourceResponse answer(String path, InputStream content, String range) throws IOException {
    String kind = KINDS.get(path.substring(path.lastIndexOf('.') + 1));
    if (path.equals("/")) kind = "text/html";
    String letters = kind != null && kind.startsWith("text/") ? "utf-8" : null;
    Map<String, String> headers = new HashMap<String, String>();
    headers.put("Cache-Control", "no-cache");
    int size = content.available();
    if (range == null || !range.matches("bytes=\\d{1,9}-\\d{0,9}")) {
      headers.put("Content-Length", String.valueOf(size));
      return new WebResourceResponse(kind, letters, 200, "OK", headers, content);
    }
    String[] ends = range.substring(6).split("-");
    int from = Integer.parseInt(ends[0]);
    int to = ends.length > 1 ? Math.min(Integer.parseInt(ends[1]), size - 1) : size - 1;
    headers.put("Content-Range", "bytes " + from + "-" + to + "/" + size);
    headers.put("Content-Length", String.valueOf(to + 1 - from));
    return new WebResourceResponse(kind, letters, 206, "Partial Content", headers, content);
  }

  /** Other pages, shops and apps open outside. */
  @Override
  public boolean shouldOverrideUrlLoading(WebView page, WebResourceRequest request) {
    if (!request.isForMainFrame() || isOwn(request.getUrl())) return false;
    open(request.getUrl());
    return true;
  }

  boolean open(Uri place) {
    try {
      activity.startActivity(new Intent(Intent.ACTION_VIEW, place));
      return true;
    } catch (RuntimeException nobodyOpensIt) {
      return false;
    }
  }

  /** The device ran out of memory: the app starts anew, and what the child has done is on the device. */
  @Override
  public boolean onRenderProcessGone(WebView page, RenderProcessGoneDetail detail) {
    activity.recreate();
    return true;
  }
}
